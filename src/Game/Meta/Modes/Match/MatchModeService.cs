/*
 * Decides when a match game is offered and carries it through start, restart, stop and clean-up.
 * Starting hands a new MatchKind to LevelService, and that object calls back here to begin play,
 * save the record and clear up. Live counters are components in Game, while the answered offer,
 * the record and the tutorial mark are Stored values that outlast a game. MatchKind.Result serves
 * as a latch: restarting and stopping work only while it is null.
 */
using System.Globalization;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Monetization.Ads;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.Modes.Match;

/// <summary>A game against the clock, or against a number of moves, in which each row of collected emojis buys more.</summary>
public static partial class MatchModeService
{
    public const string NameForTracking = "Match";

    /// <summary>
    /// Width over height up to 0.55 gives no room and from 0.75 on gives 3 cells, with a straight
    /// line between: 0.65 gives 1.5.
    /// </summary>
    const float NarrowAspect = 0.55f, WideAspect = 0.75f, MostRoom = 3;

    /// <summary>
    /// The level whose offer was last answered, by playing or by refusing; MatchModeAvailable skips
    /// that level.
    /// </summary>
    static readonly Stored<int> lastOfferLevel = new("MATCH_MODE_LAST_PLAYED_AT_LEVEL_KEY");
    static readonly Stored<int> rankRecord = new("MATCH_MODE_RANK_RECORD", 0, rank => rank >= 0);
    static readonly Stored<int> tutorialSeen = new("MATCH_MODE_TUTORIAL_SEEN_KEY");

    public static MatchModeConfig Config => Contexts.config.matchMode;
    public static int Rank => Game.matchModeRankStorage.Rank;
    /// <summary>
    /// An equal rank is no new record. EndGame saves before it asks this, so the comparison must
    /// use the record from before the game: with 7 before and rank 9 now, the stored value is
    /// already 9, but 9 &gt; 7 still holds.
    /// </summary>
    public static bool IsNewRecord => Rank > GetRankPreviousRecord();

    static Contexts Contexts => Contexts.sharedInstance;
    static GameContext Game => Contexts.game;

    public static bool IsMatchModeActive() => Game.isMatchModeActive;

    /// <summary>
    /// Active lasts from MatchKind.Enter to Cleanup. Ongoing is narrower: EndGame and StopMatchMode
    /// clear it while rank and slots stay, and PlayOn sets it again after a video.
    /// </summary>
    public static bool IsMatchModeOngoing() => Game is { isMatchModeActive: true, isMatchModeGameOngoing: true };

    /// <summary>Cells of room that the camera adds around the shape: the wider the window, the nearer the slots come to it.</summary>
    public static float CameraZoomMultiplier() =>
        MostRoom * Math.Clamp((Screen.Window.Width / Screen.Window.Height - NarrowAspect) / (WideAspect - NarrowAspect), 0, 1);

    /// <summary>The level has an offer that the player hasn't answered.</summary>
    public static bool MatchModeAvailable(int level) =>
        Config.MatchModeEnabled && level >= Config.LevelInitial && level != lastOfferLevel.Value
        && (Config.LevelCadence == 0 ? level == Config.LevelInitial : (level - Config.LevelInitial) % Config.LevelCadence == 0);

    public static void ShowMatchModePopupIfAvailable()
    {
        // Asked twice: now, to queue the offer, and again when its turn comes, since the player
        // may have answered it or left the main track by then. Null then means no popup.
        if (IsDue()) PopupQueue.Add(MatchPopups.Offer, () => IsDue() ? Game.CreateGamePopup(MatchPopups.Offer) : null).isCleanUpWithLevel = true;

        // With a first offer at 10 and a cadence of 5, it is due at 10, 15, 20 and so on, until
        // that level's offer is answered.
        static bool IsDue() => LevelService.IsOnMainTrack && MatchModeAvailable(LevelService.CompletedLevels);
    }

    public static void StartMatchMode()
    {
        // The offer counts as answered only if Enter succeeds; otherwise it stays open.
        if (!Game.isChallengeEndless && LevelService.Enter(new MatchKind(), "main_ui")) lastOfferLevel.Value = LevelService.CompletedLevels;
    }

    public static void DenyMatchMode() => lastOfferLevel.Value = LevelService.CompletedLevels;

    public static void RestartMatchMode()
    {
        // The old game is caught in a variable before Enter can replace Running. If Enter returns
        // false, its Result stays null and it can still be ended.
        if (MatchKind.Running is { Result: null } game && LevelService.Enter(new MatchKind(), "main_ui")) game.Result = "retry";
    }

    /// <summary>Fades out and goes back to the main track.</summary>
    public static void StopMatchMode(bool isExitMidGame, bool isExitByRetry = false)
    {
        // A second call during the fade finds a Result and does nothing, so the game ends once and
        // keeps its first reason.
        if (MatchKind.Running is not { Result: null } game) return;
        game.Result = isExitMidGame ? "exit" : isExitByRetry ? "retry" : "fail";
        // Cleared at once, so that no more moves or seconds are spent while the fade delays the
        // change of level.
        Game.isMatchModeGameOngoing = false;
        ChallengeFadeView.Show(Game);
        Tweens.After(ChallengeFadeView.Duration, LevelService.ForThisStart(() =>
        {
            ModalService.CloseAllScreens();
            Contexts.gameState.isPause = false;
            LevelService.StartCurrentLevel();
            AdService.Instance.ShowInterstitial(new(NameForTracking, "match_LevelEnd"));
        })).Unscaled();
    }

    /// <summary>What there is between two games.</summary>
    public static void Cleanup()
    {
        // Also run at start-up, so that Rank and Left have components to read before the first
        // game.
        Game.isMatchModeGameOngoing = Game.isMatchModeActive = Game.isMatchModeTimerRunning = false;
        Game.ReplaceMatchModeRankProgress(0);
        Game.ReplaceMatchModeRankStorage(0);
        Game.ReplaceMatchModeMovesOrSecondsLeft(0);
        Game.ReplaceMatchModeEmojiStorage([]);
        Game.matchModeMovedOutEmojiPositionEntity?.Destroy();
    }

    public static int GetRankRecord()
    {
        if (!rankRecord.Exists) rankRecord.Value = 0;
        return rankRecord.Value;
    }

    /// <summary>The record that the running game has to beat.</summary>
    public static int GetRankPreviousRecord() => MatchKind.Running?.PreviousRecord ?? GetRankRecord();

    public static int GetCoinsForCurrentRank() => Rank * Config.CoinsPerRank;

    public static void SaveNewRankRecord()
    {
        // Never lowers the record, so EndGame and Leave can both call it for the same game.
        if (Rank > GetRankRecord()) rankRecord.Value = Rank;
    }

    public static void CheckAndShowTutorialIfNeeded()
    {
        // Showing it doesn't mark it as seen; it comes back in each new game until
        // MarkTutorialAsSeen is called.
        if (tutorialSeen.Value == 0) Game.CreateGamePopup(MatchPopups.Tutorial).isCleanUpWithLevel = true;
    }

    public static void MarkTutorialAsSeen() => tutorialSeen.Value = 1;

    /// <summary>"01:15"; the minutes go past 60.</summary>
    public static string SecondsToClock(int seconds) => string.Create(CultureInfo.InvariantCulture, $"{seconds / 60:D2}:{seconds % 60:D2}");
}
