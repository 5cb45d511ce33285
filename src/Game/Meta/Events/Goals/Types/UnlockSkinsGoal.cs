/*
 * Asks for more unlocked skins than there were at the start. The rule recounts the unlocked skins
 * at each update, so the figure needs no tally of single unlocks. CanSkinBeWon decides both
 * whether the goal may be drawn and whether it can stay unfinished.
 */
using Dravik.Meta.Skins;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record UnlockSkinsGoalState : AbstractGoalState<UnlockSkinsGoalState>
{
    public int SkinsUnlocked;

    internal override int Count { get => SkinsUnlocked; set => SkinsUnlocked = value; }

    /// <summary>Those of seasons and events don't count: the player may have no way to them.</summary>
    internal static bool CanSkinBeWon =>
        SkinService.GetSkins(skin => !skin.isSkinUnlocked && (skin.isSkinUnlockable || IsAlwaysInReach(skin))).Length > 0;

    protected override bool IsComplete(UnlockSkinsGoalState start, UnlockSkinsGoalState end, out float progress)
    {
        // This value remains only when no skin is left to win: the goal then passes as complete
        // instead of blocking its slot. Otherwise the base call overwrites it, with 0.5 for 8
        // skins between 7 and 9.
        progress = 1.1f;
        return !CanSkinBeWon || base.IsComplete(start, end, out progress);
    }

    protected override string GetDescription(Localization texts, UnlockSkinsGoalState start) =>
        GetAmount(start) == 1 ? texts.GoalsUnlockSkinsDescriptionSingle : texts.GoalsUnlockSkinsDescription(GetAmount(start).ToText());

    /// <summary>
    /// Asked only of locked skins that aren't marked unlockable. A new unlock type is out of reach
    /// until it is listed here.
    /// </summary>
    static bool IsAlwaysInReach(GameEntity skin) => skin.skinUnlockType.Value
        is SkinUnlockType.RewardedRandom or SkinUnlockType.Rewarded or SkinUnlockType.Money or SkinUnlockType.Progress;
}

sealed class UnlockSkinsGoal : GoalRule<UnlockSkinsGoalState>
{
    public override GoalType Type => GoalType.UnlockSkins;
    public override GoalAmounts Amounts => new(Config.UnlockSkinsMinAmount, Config.UnlockSkinsMaxAmount, Config.UnlockSkinsIncrease);
    public override bool IsPossible => UnlockSkinsGoalState.CanSkinBeWon;

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.SkinUnlocked);

    protected override int? Total => Game.GetGroup(GameMatcher.SkinId).Count(skin => skin.isSkinUnlocked);
}
