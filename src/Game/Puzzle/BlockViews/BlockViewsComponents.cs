using Dravik.Engine.Assets;

namespace Dravik.Puzzle.BlockViews;

/// <summary>The colour of the block's shards, if it isn't that of its model.</summary>
[Game]
public sealed class ColorComponent : IComponent { public Color Value; }

/// <summary>A colour that beats the skin's.</summary>
[Game, SelfEvent]
public sealed class ForcedColorComponent : IComponent { public Color Value; }

/// <summary>The block is fading in; until it has, no block can be tapped.</summary>
[Game, SelfEvent]
public sealed class FadingInComponent : IComponent;

/// <summary>Made under the block's view; it carries an <see cref="IBlockOverlay"/>.</summary>
[Game, SelfEvent]
public sealed class BlockOverlayComponent : IComponent { public Blueprint Value; }

/// <summary>The name of the model of golden blocks.</summary>
[Game, SingleInstance]
public sealed class GoldenBlockCurrentModelComponent : IComponent { public string Value; }

/// <summary>The model of token blocks. Without one they look golden.</summary>
[Game, SingleInstance]
public sealed class TokenBlockModelComponent : IComponent { public Blueprint Value; }
