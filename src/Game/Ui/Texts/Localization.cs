namespace Dravik.Ui.Texts;

/// <summary>The game's texts in the player's language.</summary>
public sealed class Localization;
