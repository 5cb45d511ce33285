using Dravik.App.Config;
using Dravik.App.Debugging;
using Dravik.Levels.Kinds;
using Dravik.Levels.Reports;
using Dravik.Meta.Challenges.Lives;
using Dravik.Meta.Challenges.Rules;
using Dravik.Ui.Views;

namespace Dravik.Meta.Challenges;

/// <summary>Levels beside the main track that are bought with coins and played within limits.</summary>
public sealed class ChallengeFeature : Feature
{
    public ChallengeFeature(Contexts contexts)
    {
        Add(new InitializeChallengeSystem(contexts));
        Add(new LifeSystem(contexts));
        Add(new ChallengeUseMoveSystem(contexts));
        Add(new ChallengeTimeSystem(contexts));
        Add(new ChallengeMovesSystem(contexts));
        Add(new ChallengeInterstitialBreakSystem(contexts));
        Add(new ChallengeUnlockSystem(contexts));
        Add(new ChallengeFailSystem(contexts));
        Add(new ChallengeCompleteSystem(contexts));
        Add(new TrackChallengeCompleteSystem(contexts));
        Add(new ChallengeAvailableSystem(contexts));
        Add(new LifeReadyNotificationSystem(contexts));
        Add(new ChallengeUserDataSystem(contexts));
        Add(new ChallengeMetaDataUserDataSystem(contexts));
    }
}

public sealed class InitializeChallengeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        Profiling.CreateFrame();
        contexts.config.ReplaceChallengeConfig(ConfigFile.Load<AssetChallengeConfig>("Challenge"));
        contexts.game.CreateGameCanvasView("Dravik ChallengeGameUi", isPooled: true);
        contexts.game.ReplaceCurrentChallengeDifficulty(ChallengeDifficulty.Normal);
        ChallengeCatalogue.Build(contexts);
        ChallengeSaves.Migrate(contexts.game.challengeCount.Value);
        ChallengeSaves.Load(contexts.game);
        LevelFigures.Contribute(figures =>
        {
            if (figures.Level.Type == LevelType.Challenge) figures.UnlockType = GetChallengeLevelUnlockType();
        });
        Profiling.CloseFrame();
    }

    string GetChallengeLevelUnlockType() => contexts.config.dravik.ChallengeRvUnlock ? "rewarded" : ChallengeKind.Running?.Entity switch
    {
        null => "",
        { hasChallengeCosts: true, challengeCosts.Value: > 0 } => "coin",
        _ => "progression",
    };
}
