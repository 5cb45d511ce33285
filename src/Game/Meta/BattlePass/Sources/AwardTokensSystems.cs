namespace Dravik.Meta.BattlePass.Sources;

/// <summary>Pays one drawn amount in a frame in which its deed was done, however often.</summary>
public abstract class AwardTokensSystem(Contexts contexts, TokenSource source) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>Both count. They come from outside one by one, so they may be the wrong way round.</summary>
    public static int Draw(int one, int other) => RandomService.Game.Int(Math.Min(one, other), Math.Max(one, other) + 1);

    protected abstract int Draw(BattlePassConfig config);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.battlePass.GetBattlePassPaidBy(source) is { } pass) contexts.battlePass.CreateTokensReceivedEntity(pass.Config, Draw(pass.Config), $"{source}", 0);
    }
}

public sealed class AwardTokenOnDailyGoalsCompleteSystem(Contexts contexts) : AwardTokensSystem(contexts, TokenSource.DailyGoal)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.GoalComplete);

    protected override int Draw(BattlePassConfig config) => Draw(config.TokenFromDailyRewardCompleteMin, config.TokenFromDailyRewardCompleteMax);
}

public sealed class AwardTokensOnDailyChallengeCompleteSystem(Contexts contexts) : AwardTokensSystem(contexts, TokenSource.DailyChallenge)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.DailyChallengeCompleted);

    protected override int Draw(BattlePassConfig config) => Draw(config.TokenFromDailyChallengeCompleteMin, config.TokenFromDailyChallengeCompleteMax);
}
