using Dravik.Engine.Assets;
using Dravik.Levels.Kinds;

namespace Dravik.Meta.Skins;

[Game]
public sealed class SkinIdComponent : IComponent { [Indexed(Unique = true)] public string Value; }

[Game]
public sealed class SkinTypeComponent : IComponent { public string Value; }

[Game]
public sealed class SkinUnlockTypeComponent : IComponent { public SkinUnlockType Value; }

[Game]
public sealed class SkinUnlockOrderComponent : IComponent { public int Value; }

/// <summary>When the skin unlocks by itself, in UTC.</summary>
[Game]
public sealed class SkinUnlockTimeComponent : IComponent { public DateTime Value; }

/// <summary>Which feature gave the skin away, as reports name it.</summary>
[Game]
public sealed class SkinUnlockLocationComponent : IComponent
{
    public string UnlockType;
    public string Details;
}

/// <summary>What the next skin of a type costs.</summary>
[Game, AnyEvent]
public sealed class SkinCostComponent : IComponent
{
    [Indexed(Unique = true)] public string Type;
    public int Value;
}

/// <summary>The player has seen the skin since it became available.</summary>
[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class SkinSeenComponent : IComponent;

[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class SkinUnlockedComponent : IComponent;

/// <summary>The player filled the skin's progress but didn't take it; it can still be had.</summary>
[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class SkinUnlockableComponent : IComponent;

/// <summary>The chosen skin of a type; <c>Method</c> tells who chose it.</summary>
[Game, AnyEvent]
public sealed class SkinSelectedComponent : IComponent
{
    [Indexed(Unique = true)] public string Type;
    public string Id;
    public string Method;
}

/// <summary>Beside a choice: this skin is worn in its place while that kind of level is played.</summary>
[Game]
public sealed class SkinForcedComponent : IComponent
{
    public string Id;
    public LevelKind? Kind;
}

/// <summary>The choice that was last reported.</summary>
[Game]
public sealed class SkinPreviousSelectedComponent : IComponent
{
    [Indexed(Unique = true)] public string Type;
    public string Id;
}

/// <summary>How far the current progress skin is filled, from 0 to 100.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class SkinProgressComponent : IComponent { public int Value; }

/// <summary>The progress skin being filled; empty before one is chosen.</summary>
[Game, SingleInstance]
public sealed class SkinProgressCurrentSkinComponent : IComponent { public string Value; }

[Game, SingleInstance]
public sealed class SkinProgressPreviousSkinComponent : IComponent { public string Value; }

/// <summary>How the won level that carries it has filled the <see cref="PrizeMeter"/> of its last card.</summary>
[Game]
public sealed class PrizeMeterStepComponent : IComponent
{
    public int From;
    public int To;
}

/// <summary>A skin type with unlocked skins that the player hasn't seen yet.</summary>
[Game, AnyEvent, AnyEvent(Change.Removed)]
public sealed class UnseenThemesComponent : IComponent { [Indexed(Unique = true)] public string Value; }

/// <summary>Seconds until a freshly unlocked skin is put on by itself.</summary>
[Game]
public sealed class SkinAutoSelectDelayComponent : IComponent { public float Value; }

/// <summary>The skins' screen opens on the page of this one.</summary>
[Game]
public sealed class FeaturedSkinComponent : IComponent { public GameEntity Value; }

[Game]
public sealed class SkinChangedTrackRequestComponent : IComponent;

/// <summary>For a selector that has to tell others that it is open.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class SkinSelectorOpenComponent : IComponent;

/// <summary>The skin's state is being loaded: its changes are no news.</summary>
[Game, RemoveAfterFrame]
public sealed class SkinInitializingComponent : IComponent;

/// <summary>The background colour that beats the block skin's.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class CameraBackgroundColorOverwriteComponent : IComponent { public Color Value; }

/// <summary>Where the player pressed the screen.</summary>
[Game, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class TapScreenPositionComponent : IComponent { public Vector2 Value; }

[Config, SingleInstance]
public sealed class SkinConfigComponent : IComponent { public SkinConfig value; }

/// <summary>The catalogue for whoever needs no more of it than its skins and pages.</summary>
[Config, SingleInstance]
public sealed class SkinsConfigComponent : IComponent { public DravikSkinsConfig value; }

/// <summary>The catalogue of all skins.</summary>
[Config, SingleInstance]
public sealed class DravikSkinsConfigComponent : IComponent { public DravikSkinsConfig value; }

[Game]
public sealed class SkinDataComponent : IComponent { public SkinData Value; }

/// <summary>What stands around the blocks, whatever the skin says; none clears the place.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class SkinEnvironmentOverrideComponent : IComponent { public Blueprint? Value; }
