namespace Dravik.Meta.GiftBoxes;

[Config, SingleInstance]
public sealed class DravikGiftBoxConfigComponent : IComponent { public DravikGiftBoxConfig value; }

/// <summary>A gift among the blocks.</summary>
[Game]
public sealed class GiftBoxComponent : IComponent;

/// <summary>Every level of the main track gets a box, and every second endless layer.</summary>
[Game, SingleInstance]
public sealed class GiftBoxForceEnabledComponent : IComponent;

/// <summary>The box that is being offered.</summary>
[Game, SingleInstance, SelfEvent]
public sealed class GiftBoxToCollectComponent : IComponent;

/// <summary>The box is offered in this popup, in place of the usual one.</summary>
[Game]
public sealed class GiftBoxPopupComponent : IComponent { public string Value; }

/// <summary>A tap collects the box; it doesn't wait for the level's end.</summary>
[Game]
public sealed class TapToCollectComponent : IComponent;

/// <summary>The gift is earned: taps open the box now.</summary>
[Game]
public sealed class OpenableComponent : IComponent;

[Game, SelfEvent]
public sealed class OpenedComponent : IComponent;

/// <summary>Asks the view to bounce, which clears it.</summary>
[Game, SelfEvent]
public sealed class BoxBounceComponent : IComponent;

/// <summary>The box leaves, opened or not.</summary>
[Game, SelfEvent]
public sealed class LostComponent : IComponent;
