/*
 * Holds themes by unique id in the app context, and the single worn one in config.
 */
namespace Dravik.Ui.Themes;

[App]
public sealed class ThemeComponent : IComponent
{
    [Indexed(Unique = true)] public string Id;
    public ThemeConfig Value;
}

/// <summary>The theme that the interface wears.</summary>
[Config, SingleInstance, AnyEvent]
public sealed class ThemeConfigComponent : IComponent { public ThemeConfig value; }
