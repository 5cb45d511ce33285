namespace Dravik.Ui.Themes;

/// <summary>Colours, fonts and sounds of the interface.</summary>
public sealed class ThemeConfig;
