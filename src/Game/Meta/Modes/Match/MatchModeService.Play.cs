using Dravik.Engine.Drawing;
using Dravik.Levels.Flow;
using Dravik.Levels.Providers;
using Dravik.Meta.Currency;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Monetization.Ads;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match;

// What happens within a game: its clock, its end, and the videos that prolong it.
public static partial class MatchModeService
{
    static readonly Matcher<GameEntity> pauseRequests = GameMatcher.MatchModePauseRequired;

    /// <summary>Of the layers that are built now.</summary>
    public static MatchDifficulty Difficulty => Config.Variant.Formulas.At(Rank);

    public static float Left => Game.matchModeMovesOrSecondsLeft.MovesOrSeconds;

    public static bool HasPauseRequest => Game.GetGroup(pauseRequests).Count > 0;

    public static int GetEmojiCountPerLayer(int cells) => Math.Min(cells, (int)MathF.Max(Difficulty.Ratio * cells, Config.MatchSlotCount));

    public static Picture GetEmojiSpriteFrom(uint emoji) => Config.EmojiLibrary[emoji];

    public static Picture GetRandomEmojiSprite() => RandomService.View.Element(Config.EmojiLibrary);

    /// <summary>The clock stands still until the request is closed.</summary>
    public static GameEntity CreatePauseRequest()
    {
        var request = CustomLevelProvider.CreateGameEntity();
        request.isMatchModePauseRequired = true;
        return request;
    }

    /// <summary>The game begins or goes on with so many seconds or moves. The clock waits for the next block.</summary>
    public static void PlayOn(int quantity)
    {
        (Game.isMatchModeGameOngoing, Game.isMatchModeTimerRunning) = (true, false);
        Game.ReplaceMatchModeMovesOrSecondsLeft(quantity);
        ForcedSkins.Force(Config.SkinType, Config.SkinID);
    }

    /// <summary>Each end pays for the whole rank, also one after a video.</summary>
    public static void EndGame()
    {
        Game.isMatchModeGameOngoing = false;
        ForcedSkins.Lift();
        SaveNewRankRecord();
        var coins = RewardService.Owe(new CoinReward(GetCoinsForCurrentRank()), new("match_level_end"));
        Game.CreateGamePopup(IsNewRecord ? MatchPopups.NewRecord : MatchPopups.NoRecord).Paying(coins).isCleanUpWithLevel = true;
    }

    public static void OnRetryMatchModeButtonClick(UiButtonBase button, Action onGoingOn) =>
        button.ShowRewardedVideo(new(NameForTracking, "match_keepPlaying"), LevelService.ForThisStart(() =>
        {
            if (MatchKind.Running is { Result: null } game)
            {
                PlayOn(Config.Variant.ExtraFromVideo);
                game.Tally.ExtraMovesOrSeconds += Config.Variant.ExtraFromVideo;
            }
            onGoingOn();
        }));

    /// <summary>Closes the popup, after an interstitial if the last one is long enough ago.</summary>
    public static void OnRankUpPopupClose(UiButtonBase button, GameEntity popup)
    {
        var app = Contexts.app;
        if (app.hasLastInterstitial
            && (TimeService.Instance.UtcNow - app.lastInterstitial.Value).TotalSeconds < Config.MinIntervalInSecondsBetweenInterstitials)
        {
            popup.Close();
            return;
        }
        var pause = CreatePauseRequest();
        button.ShowInterstitial(new(NameForTracking, "match_LevelUp"), _ =>
        {
            popup.Close();
            pause.Close();
        });
    }
}
