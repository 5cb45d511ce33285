using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Levels.Reports;
using Dravik.Meta.Challenges.Rules;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges;

/// <summary>
/// What is played as a challenge: those of the lists, and the <see cref="SpecialLevels"/>. The type of its
/// <see cref="Entity"/> says by which limits.
/// </summary>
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

    /// <summary>The button that leaves gives up the try, and says so.</summary>
    public virtual bool IsLostByLeaving => false;

    /// <summary>What stands above the blocks.</summary>
    public virtual string Title(Localization texts) => texts.ChallengeGameUiChallengeLevel((level + 1).ToText());

    public override (string, string) Progression => level switch
    {
        SpecialLevels.DailyChallenge => ("DailyChallenge", (Game.hasChallengeRemainingTime ? "time" : "") + (Game.hasChallengeRemainingMoves ? "normal" : "")),
        < 0 => base.Progression,
        _ when difficulty == ChallengeDifficulty.Memory => (Type, "memory"),
        _ => (Type, Game.hasChallengeRemainingMoves ? "normal" : Game.hasChallengeRemainingTime ? "time" : ""),
    };

    /// <summary>Every start counts as a try.</summary>
    public override void Build()
    {
        LevelService.ChangeMetaData(data => data.Retries++);
        Game.ReplaceCurrentChallengeDifficulty(difficulty);
        Game.CreateEntity().AddStartChallenge(level);
        base.Build();
        if (Entity is { hasChallengeType: true } challenge) ChallengeLimits.Begin(challenge);
    }

    /// <summary>The player has pressed the button that leaves, in a level that is still open. What has no end can't be lost by that.</summary>
    public virtual void GiveUp(UiButtonBase button)
    {
        if (difficulty == ChallengeDifficulty.Event) LeaveAfterAd(button, new("event_close", "restart", "event_challenge_difficulty"));
        else if (difficulty == ChallengeDifficulty.Endless) LeaveAfterAd(button, new("endless_close", "restart", "endless_challenge_difficulty"));
        else
        {
            if (Entity == null) Log.Error("no Challenge found.. unable to set challenge failed");
            MarkFailed();
            LeaveAfterAd(button, new("challenge", "challenge_give_up"));
        }
    }

    public virtual void TrackComplete() => Tracking.Instance.TrackChallengeLevelComplete(level, Game.currentLevelMetaData.Data);

    public virtual void TrackFail() => Tracking.Instance.TrackChallengeLevelFail(level, Game.currentLevelMetaData.Data);

    /// <summary>One that was ever won stays so.</summary>
    public void MarkFailed()
    {
        if (Entity is { } challenge and not { hasChallengeState: true, challengeState.Value: ChallengeState.Completed })
            challenge.ReplaceChallengeState(ChallengeState.Failed);
    }

    /// <summary>An interstitial, then the way of a lost level.</summary>
    protected void LeaveAfterAd(UiButtonBase button, AdCallParameters parameters)
    {
        var leave = LevelService.ForThisStart(GoOnAfterFail);
        button.ShowInterstitial(parameters, _ => leave());
    }
}
