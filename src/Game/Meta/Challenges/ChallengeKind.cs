using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Levels.Reports;

namespace Dravik.Meta.Challenges;

/// <summary>What is played as a challenge: those of the lists, and the <see cref="SpecialLevels"/>.</summary>
public abstract class ChallengeKind(int level, ChallengeDifficulty difficulty) : LevelKind
{
    public static ChallengeKind? Running => LevelService.Kind as ChallengeKind;

    public sealed override string Type => LevelType.Challenge;
    public sealed override int Level => level;
    public ChallengeDifficulty Difficulty => difficulty;
    public GameEntity? Entity => Game.GetEntityWithChallengeLevel(level, difficulty);

    public override LevelReport Report => base.Report with
    {
        Type = level switch
        {
            SpecialLevels.DailyChallenge => "DailyChallenge",
            SpecialLevels.WinterEvent => "WinterEvent",
            SpecialLevels.Endless => "Endless",
            _ => Type,
        },
    };

    /// <summary>Every start counts as a try.</summary>
    public override void Build()
    {
        LevelService.ChangeMetaData(data => data.Retries++);
        Game.ReplaceCurrentChallengeDifficulty(difficulty);
        Game.CreateEntity().AddStartChallenge(level);
        base.Build();
    }
}
