using Dravik.Engine.Assets;
using Dravik.Engine.Scene;

namespace Dravik.Ui.Views;

/// <summary>What the game's authored methods build, by name.</summary>
public static class Assets
{
    static Assets() => Blueprints.Register(typeof(Assets).Assembly);

    public static Blueprint? Find(string name) => Blueprints.Find(name);

    public static IEnumerable<Blueprint> All => Blueprints.All;

    /// <summary>A missing asset is a fault of the program.</summary>
    public static T Instantiate<T>(string name, Transform? parent = null) where T : class =>
        (Find(name) ?? throw new ArgumentException($"There is no asset \"{name}\".")).Instantiate<T>(parent);
}
