/*
 * Brings the higher-or-lower dice into challenges that are due for them, and later takes back what
 * the bets did to the reward. HigherLowerGame saves the reward in InitialChallengeReward before
 * its first change; when CurrentLevel changes, the reset writes that value back and drops the
 * saved copy, so the next game saves afresh.
 */
using Dravik.Meta.Challenges;

namespace Dravik.Meta.MiniGames.Dice;

/// <summary>Dice wait at the end of some challenges of the lists.</summary>
public sealed class CreateHigherLowerSystem(Contexts contexts) : BaseCreateMiniGamesSystem(contexts)
{
    static MiniGamesConfig Config => Contexts.sharedInstance.config.miniGames;

    /// <summary>
    /// Levels count from 0 here, so level 4 is checked as 5.
    /// </summary>
    protected override bool IsMiniGameLevel() =>
        !Game.isHigherLowerDice
        && ChallengeKind.Running is { Level: >= 0 and var level, Entity.hasChallengeReward: true }
        && IsDue(level + 1, Config.HigherLowerChallengeLevelStart, Config.HigherLowerChallengeLevelInterval);

    protected override void CreateMiniGame()
    {
        Log.Info("Higher Lower MiniGame initialized");
        MiniGamesService.CreateLevelMiniGameEntity(Game, setPosition: false, HigherLowerDiceView.Asset).isHigherLowerDice = true;
    }
}

/// <summary>What was won or lost at dice holds for one win of the challenge.</summary>
public sealed class ResetChallengeRewardsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> gambled = contexts.game.GetGroup(GameMatcher.InitialChallengeReward);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override void Execute(List<GameEntity> entities)
    {
        // Looped over as a copy, because removing the component takes the challenge out of the
        // group.
        foreach (var challenge in gambled.ToArray())
        {
            challenge.ReplaceChallengeReward(challenge.initialChallengeReward.Value);
            challenge.RemoveInitialChallengeReward();
        }
    }
}
