using System.Reflection;
using System.Runtime.CompilerServices;

namespace Dravik.App.Boot;

/// <summary>
/// Code is compiled when it first runs: the first block that the player taps would hold up two frames. What such a tap
/// sets off is compiled beside the main menu instead.
/// </summary>
static class FirstUse
{
    static readonly string[] parts =
    [
        "Dravik.Puzzle.Block", "Dravik.Levels.Saves", "Dravik.App.Haptics", "Dravik.Engine.Tweening", "Dravik.Engine.Physics",
        "Dravik.Meta.Combo", "Dravik.Meta.MiniGames.Golden", "Dravik.Meta.Currency", "Dravik.Meta.Rewards", "Dravik.Levels.Flow",
        "Dravik.Meta.Powerups",
    ];

    static Task? preparation;

    /// <summary>Once a process is enough.</summary>
    /// <param name="rehearse">Runs on another thread, so it must touch nothing of the game.</param>
    public static void Prepare(Action rehearse) => preparation ??= Task.Run(() =>
    {
        Compile();
        rehearse();
    });

    static void Compile()
    {
        const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var type in typeof(FirstUse).Assembly.GetTypes().Concat(typeof(Engine.Tweening.Tween).Assembly.GetTypes()))
        {
            if (type.ContainsGenericParameters || !Array.Exists(parts, part => type.FullName!.StartsWith(part, StringComparison.Ordinal))) continue;
            foreach (var method in type.GetMembers(Own).OfType<MethodBase>())
                if (!method.IsAbstract && !method.ContainsGenericParameters) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }
}
