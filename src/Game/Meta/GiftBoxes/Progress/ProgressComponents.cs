namespace Dravik.Meta.GiftBoxes.Progress;

[Config, SingleInstance]
public sealed class GiftBoxConfigComponent : IComponent { public GiftBoxConfig value; }

/// <summary>How many gifts of the meter were opened.</summary>
[Game, SingleInstance]
public sealed class GiftIndexComponent : IComponent { public int Value; }

/// <summary>The way to the next gift, from 0 to 100.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class GiftProgressComponent : IComponent { public int Value; }

public enum GiftBoxRewardType
{
    None = 0,
    Coin = 1,
    Puzzle = 2,
    Skin = 3,
}

/// <summary>How the last gift ended. It is there until the next level starts.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class GiftBoxResultComponent : IComponent
{
    public string SkinId;
    public bool Collected;
    public GiftBoxRewardType RewardType;
    public int RewardAmount;
}
