using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Drawing;
using Dravik.Meta.Skins;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.MiniGames;

/// <summary>When the mini-games come and what they pay. A start below 0 or an interval below 1 switches a game off.</summary>
public sealed class MiniGamesConfig
{
    /// <summary>The prizes of the slot machine and the wheel.</summary>
    [MinLength(3)] public required MiniGameReward[] Rewards { get; init; }

    public required int HammerGameLayerStart { get; set; }
    public required int HammerGameLayerInterval { get; set; }

    /// <summary>How often the player may strike again for a video.</summary>
    [Range(0, 100)] public required int HammerGameRvRetries { get; set; }

    [Range(0.1, 100)] public required float HammerGameAimSpeed { get; set; }
    [Range(0.0, 1000)] public required float HammerGameRewardMultiplier { get; set; }

    /// <summary>From the bottom of the hammer's column to its top.</summary>
    [MinLength(1)] public required MiniGameReward[] HammerGameRewards { get; init; }

    /// <summary>The number of the first challenge with dice, from 1.</summary>
    public required int HigherLowerChallengeLevelStart { get; set; }

    public required int HigherLowerChallengeLevelInterval { get; set; }

    /// <summary>Bets after so many are lost, so none is offered after a win. Below 0 none has to be.</summary>
    public required int HigherLowerMaxSuccessfulRolls { get; set; }

    /// <summary>So many of the first bets are won.</summary>
    public required int HigherLowerMinSuccessfulRolls { get; set; }

    /// <summary>It stands in the level's last popup, not among the blocks.</summary>
    [RemoteConfigValue] public required bool SlotMachineOnLevelEnd { get; set; }

    [RemoteConfigValue] public required bool SlotMachineFirstSpinFree { get; set; }

    /// <summary>Further spins, each for a video. Below 0 there is no end to them.</summary>
    [RemoteConfigValue] public required int SlotMachineReSpins { get; set; }

    /// <summary>In completed levels.</summary>
    [RemoteConfigValue] public required int SlotMachineLevelStart { get; init; }

    [RemoteConfigValue] public required int SlotMachineLevelInterval { get; init; }

    /// <inheritdoc cref="SlotMachineOnLevelEnd"/>
    [RemoteConfigValue] public required bool WheelSpinOnLevelEnd { get; set; }

    [RemoteConfigValue] public required bool WheelFirstSpinFree { get; set; }

    /// <inheritdoc cref="SlotMachineReSpins"/>
    [RemoteConfigValue] public required int WheelReSpins { get; set; }

    /// <inheritdoc cref="SlotMachineLevelStart"/>
    [RemoteConfigValue] public required int WheelSpinLevelStart { get; init; }

    [RemoteConfigValue] public required int WheelSpinLevelInterval { get; init; }

    /// <summary>So many of the first <see cref="Rewards"/> are on the wheel.</summary>
    [RemoteConfigValue, Range(2, 100)] public required int WheelSpinItemCount { get; init; }

    [RemoteConfigValue, Range(0.0, 1000)] public required float WheelSpinRewardsMultiplier { get; init; }

    /// <summary>The first spin wins a skin if the wheel holds one.</summary>
    [RemoteConfigValue] public required bool WheelSpinSkinGuarantee { get; init; }
}

public sealed record MiniGameReward
{
    /// <summary>It is a locked skin of these kinds while there is one; the last kind that has one decides.</summary>
    public SkinUnlockType[] SkinTypes { get; init; } = [];

    /// <summary>Before any multiplier. Also what stands in for a skin.</summary>
    [Range(0, 100_000)] public required int CoinAmount { get; init; }

    public Picture? IconOverride { get; init; }
}
