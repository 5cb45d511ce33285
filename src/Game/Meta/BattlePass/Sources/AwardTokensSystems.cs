using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.Challenges.Daily;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.BattlePass.Sources;

/// <summary>The goals of one frame pay one award, however many they are.</summary>
public sealed class AwardTokenOnDailyGoalsCompleteSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.GoalComplete);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.battlePass.GetBattlePassPaidBy(TokenSource.DailyGoal) is not { Config: var config }) return;
        var tokens = TokenReward.Draw(config.TokenFromDailyRewardCompleteMin, config.TokenFromDailyRewardCompleteMax);
        contexts.battlePass.CreateTokensReceivedEntity(config, tokens, nameof(TokenSource.DailyGoal), 0);
    }
}

/// <summary>A day is won with its last block and can't be played again, so its tokens are owed from then on. They come with the calendar.</summary>
public sealed class AwardTokensOnDailyChallengeCompleteSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    OwedReward? tokens;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelWon, GameMatcher.DailyChallengeCompleted);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.isDailyChallengeCompleted) tokens?.Pay();
        else if (LevelService.Kind is DailyChallenge && contexts.battlePass.GetBattlePassPaidBy(TokenSource.DailyChallenge) is { Config: var config } pass)
        {
            var amount = TokenReward.Draw(config.TokenFromDailyChallengeCompleteMin, config.TokenFromDailyChallengeCompleteMax);
            tokens = TokenReward.Owe(pass, amount, nameof(TokenSource.DailyChallenge));
        }
    }
}
