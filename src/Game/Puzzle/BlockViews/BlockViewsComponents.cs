namespace Dravik.Puzzle.BlockViews;

/// <summary>A colour that beats the skin's.</summary>
[Game, SelfEvent]
public sealed class ForcedColorComponent : IComponent { public Color Value; }

/// <summary>The block is fading in; until it has, no block can be tapped.</summary>
[Game, SelfEvent]
public sealed class FadingInComponent : IComponent;
