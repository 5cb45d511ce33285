namespace Dravik.Meta.Modes.Colors;

[Config, SingleInstance]
public sealed class ColorModeConfigComponent : IComponent { public ColorModeConfig value; }

/// <summary>The player has never been in the mode.</summary>
[Game, SingleInstance]
public sealed class ColorModeIconNotificationActiveComponent : IComponent;

/// <summary>The level to play next, and how many were won before it.</summary>
[Game, SingleInstance]
public sealed class CurrentColorModeLevelDataComponent : IComponent
{
    public ColorModeLevelData Value;
    public int LevelIndex;
}

/// <summary>The level's blocks are painted and its objectives stand.</summary>
[Game, SingleInstance]
public sealed class ColorModeBlocksLoadedComponent : IComponent;

/// <summary>How many objectives the level began with.</summary>
[Game, SingleInstance]
public sealed class TotalColorObjectiveCountComponent : IComponent { public int Value; }

/// <summary>What the colours of the level's blocks are drawn from, unless the level lists them.</summary>
[Game, SingleInstance]
public sealed class ColorModeRandomServiceComponent : IComponent { public RandomService Value; }

/// <summary>For which objective a block counts.</summary>
[Game, SelfEvent]
public sealed class ColorModeBlockColorComponent : IComponent { public ObjectiveColor Value; }

/// <summary>So many blocks of this colour still have to leave.</summary>
[Game, AnyEvent]
public sealed class ColorObjectiveComponent : IComponent
{
    public Color Color;
    public int Count;
}

/// <summary>The moves that are left.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class ColorModeMoveCountComponent : IComponent { public int Value; }

[Game, SingleInstance]
public sealed class ColorModeUsedMovesCountComponent : IComponent { public int Value; }
