/*
 * Gives the shared spin code the slot machine's rules: its settings, read from the config at each
 * use, how its prizes are drawn and ordered, and how its entity is made. The order of the set
 * decides the win, as SpinRound pays the first PrizeCount prizes.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.MiniGames.Spins;

namespace Dravik.Meta.MiniGames.Slots;

/// <summary>The reels always stop on the first three prizes of the set, and all three are won.</summary>
public sealed class SlotMachineGame : SpinGame
{
    public const int Reels = 3;
    public const string LevelAsset = "LevelSlotMachineView", LevelEndAsset = "UiSlotMachine", Popup = "SlotMachinePopUpView";
    public const string LevelEndPopup = "Dravik LevelCompleteSlotMachinePopup", LevelEndSkinPopup = "Dravik LevelCompleteSlotMachineSkinPopup";

    public override string Name => MiniGamesTrackingEvents.GameSlot;
    public override bool IsOnLevelEnd => Config.SlotMachineOnLevelEnd;
    public override bool IsFirstSpinFree => Config.SlotMachineFirstSpinFree;
    /// <summary>
    /// Spins after the first one: 2 allows three in all, and a negative number sets no limit.
    /// </summary>
    public override int ReSpins => Config.SlotMachineReSpins;
    public override (int, int) Levels => (Config.SlotMachineLevelStart, Config.SlotMachineLevelInterval);
    public override int PrizeCount => Reels;
    public override GameEntity? InLevel => Contexts.game.slotMachineEntity;

    public override MiniGameRewardData[] GenerateRewards() => MiniGamesService.GenerateRewards(Contexts, shuffle: true);

    public override MiniGameRewardData[] Mix(MiniGameRewardData[] shown)
    {
        // Shuffle works in place, so a copy keeps the caller's array in its order.
        MiniGameRewardData[] set = [.. shown];
        set.Shuffle(RandomService.Game);
        return set;
    }

    /// <summary>
    /// InLevel finds the entity by this flag, which is how SpinRound tells it from one made at a
    /// level's end.
    /// </summary>
    public override void CreateInLevel() => CreateInLevel(LevelAsset).isSlotMachine = true;

    public override void OverrideLevelCompletePopup() => LevelService.OverrideLevelCompletePopup(Contexts.game, LevelEndSkinPopup, LevelEndPopup);

    public override GameEntity CreateAtLevelEnd() => CreateAtLevelEnd(LevelEndAsset);
}
