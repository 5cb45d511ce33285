/*
 * Supplies the mini-game code with what is particular to the wheel: prizes, their order, spin
 * rules, assets and tracking names, with the tunable values read from Config. GenerateRewards
 * makes a set of prizes, and Mix turns a shown set so that another prize stands in front, which
 * decides the spin. The wheel can stand inside a level or at its end, and the methods for creating
 * it, for ads and for skin sources part along that line.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;

namespace Dravik.Meta.MiniGames.Wheel;

/// <summary>The wheel always stops on the first prize of its set: a spin is decided by the set's order.</summary>
public sealed class WheelSpinGame : SpinGame
{
    public const string LevelAsset = "LevelWheelSpinView", LevelEndAsset = "UiWheelSpin", Popup = "WheelSpinPopUpView";
    public const string LevelEndPopup = "Dravik LevelCompleteWheelSpinPopup", LevelEndSkinPopup = "Dravik LevelCompleteWheelSpinSkinPopup";

    public override string Name => MiniGamesTrackingEvents.GameWheel;
    public override bool IsOnLevelEnd => Config.WheelSpinOnLevelEnd;
    public override bool IsFirstSpinFree => Config.WheelFirstSpinFree;
    public override int ReSpins => Config.WheelReSpins;
    public override (int, int) Levels => (Config.WheelSpinLevelStart, Config.WheelSpinLevelInterval);
    public override int PrizeCount => 1;
    public override GameEntity? InLevel => Contexts.game.wheelSpinEntity;

    public override MiniGameRewardData[] GenerateRewards() =>
        [.. MiniGamesService.GenerateRewards(Contexts, Config.WheelSpinItemCount, shuffle: true)
            .Select(prize => prize.Times(Config.WheelSpinRewardsMultiplier))];

    /// <summary>Neither the first prize nor the last comes to the front, unless it is the skin that is guaranteed.</summary>
    public override MiniGameRewardData[] Mix(MiniGameRewardData[] shown)
    {
        // Rotating keeps the circular order of the prizes and changes only which one is in front.
        // With 8 prizes the shift is 1 to 6, as the upper bound is exclusive.
        var set = MiniGamesService.Rotate(shown, RandomService.Game.Int(1, shown.Length - 1));
        // With the guarantee on, a skin in the set comes to the front whatever shift was drawn.
        return Config.WheelSpinSkinGuarantee ? MiniGamesService.Rotate(set, Array.FindIndex(set, prize => prize.IsSkin)) : set;
    }

    /// <summary>
    /// The flag is what InLevel finds the entity by.
    /// </summary>
    public override void CreateInLevel() => CreateInLevel(LevelAsset).isWheelSpin = true;

    public override void OverrideLevelCompletePopup() => LevelService.OverrideLevelCompletePopup(Contexts.game, LevelEndSkinPopup, LevelEndPopup);

    public override GameEntity CreateAtLevelEnd() => CreateAtLevelEnd(LevelEndAsset);

    public override AdCallParameters GetAdReason(bool isInLevel, bool isFirstSpin) =>
        isInLevel ? new(Feature, "wheel_spin_popup", isFirstSpin ? "spin_clicked" : "spin_again_clicked") : base.GetAdReason(isInLevel, isFirstSpin);

    public override RewardSource GetSkinSource(bool isInLevel) => isInLevel ? base.GetSkinSource(isInLevel) : new("level_end", Name);
}
