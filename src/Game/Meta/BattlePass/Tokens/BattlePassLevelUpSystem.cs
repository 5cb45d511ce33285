/*
 * Turns granted tokens into levels. All grants of one pass in a run are summed and awarded once.
 * Award walks up the levels, writes one step for each stretch the counter has to show, puts the
 * steps on a new award entity and then stores amount and level on the pass.
 */
using Dravik.Services.Analytics;

namespace Dravik.Meta.BattlePass.Tokens;

/// <summary>A pass climbs as far as its tokens pay for. What is left over at the top is lost.</summary>
public sealed class BattlePassLevelUpSystem(Contexts contexts) : DefaultReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) =>
        context.CreateCollector(BattlePassMatcher.BattlePassGrantTokens);

    protected override void Execute(List<BattlePassEntity> grants)
    {
        // Marked before the passes are looked at, so grants whose pass is gone are cleared away
        // too.
        foreach (var grant in grants) grant.isBattlePassDestroyed = true;
        foreach (var ofPass in grants.GroupBy(grant => grant.Pass))
            if (ofPass.Key is { } pass) Award(pass, ofPass.Sum(grant => grant.battlePassGrantTokens.Value));
    }

    void Award(BattlePassEntity pass, int tokens)
    {
        var (levels, level) = (pass.Config.Levels, pass.battlePassLevel.Value);
        if (tokens < 1 || level >= levels.Length) return;

        var (start, amount) = (pass.battlePassPreviousTokenAmount.Value, pass.battlePassTokenAmount.Value + tokens);
        List<BattlePassTokenAwardLevelStep> steps = [];
        // Holding 30 at level 2 and getting 100, with costs of 50 and 60, gives 130: a step from
        // 30 to 50, a step from 0 to 60, and 20 left at level 4.
        for (; level < levels.Length && amount >= levels[level].LevelUpCost; level++)
        {
            Tracking.Instance.TrackRewardStageOnNewLevelUnlock(pass.Config, level, isClaimedAll: false);
            steps.Add(new(start, levels[level].LevelUpCost, level, levels.Length, level + 1));
            (start, amount) = (0, amount - levels[level].LevelUpCost);
        }
        // Written even when 0 is left over, so the counter ends on the new level's empty bar.
        if (level < levels.Length) steps.Add(new(start, amount, level, levels.Length, level));
        else amount = 0;

        var award = contexts.battlePass.CreateEntity();
        award.AddBattlePassId(pass.Config.Id);
        award.AddBattlePassTokensAwarded(steps, tokens);
        pass.ReplaceBattlePassTokenAmount(amount);
        // Equal to the new amount, so the next award's first step starts where this one ended.
        pass.ReplaceBattlePassPreviousTokenAmount(amount);
        if (level != pass.battlePassLevel.Value) pass.ReplaceBattlePassLevel(level);
    }
}
