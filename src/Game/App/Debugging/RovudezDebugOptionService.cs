using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;

namespace Dravik.App.Debugging;

/// <summary>Brings the debug options of all features into the console.</summary>
public static class RovudezDebugOptionService
{
    public static IEnumerable<Type> OptionTypes => typeof(RovudezDebugOptionService).Assembly.GetTypes()
        .Where(type => type is { IsAbstract: false, ContainsGenericParameters: false } && type.IsAssignableTo(typeof(IRovudezDebugOption)))
        .OrderBy(type => type.Name, StringComparer.Ordinal);

    /// <summary>Only in a game started with --debug. Each class of options is made once, for some keep what was typed into them.</summary>
    public static void InstantiateOptions()
    {
        if (!Host.Current.IsDebug) return;
        var owners = OptionTypes.Select(type => (IRovudezDebugOption)Activator.CreateInstance(type)!);
        new SceneObject("DebugConsole").Add<DebugConsole>().Options = [.. owners.SelectMany(DebugOption.AllOf)];
    }
}
