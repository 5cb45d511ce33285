/*
 * The number of boosters is held twice, in a game component that the views follow and in a stored
 * value that outlasts the session. Load copies the stored one into the component, and Store writes
 * both, which keeps them equal. TryApply spends one after it has changed the slots and blocks, and
 * OfferVideo adds one when the video's reward is given.
 */
using Dravik.App.Audio;
using Dravik.Engine.Sound;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match;

/// <summary>Turns the emojis in the slots, and some of the outermost ones, into the one that was collected last.</summary>
public static class MatchBooster
{
    public static readonly Matcher<GameEntity> EmojiBlocks = EndlessService.LayeredBlocksMatcher.AllOf(GameMatcher.MatchModeEmojiBlock);

    static readonly AudioClip sound = new("match/Booster");

    public static uint Count => Game.matchModeBoosterCount.Value;

    static GameContext Game => Contexts.sharedInstance.game;
    static Stored<int> Stock => new("MATCH_MODE_BOOSTER_COUNT_KEY", MatchModeService.Config.InitialBoosterCount, count => count >= 0);

    public static void Load() => Game.ReplaceMatchModeBoosterCount((uint)Stock.Value);

    /// <summary>False where it would change nothing: then it isn't spent.</summary>
    public static bool TryApply()
    {
        if (Count == 0 || MatchKind.Running is not { } match || !MatchModeService.IsMatchModeOngoing()) return false;
        var slots = Game.matchModeEmojiStorage.Value;
        // The lowest layers come first. ToList settles the choice before the blocks' components
        // are replaced below.
        var blocks = Game.GetGroup(EmojiBlocks).OrderBy(block => block.endlessLayer.Value).Take(MatchModeService.Config.BlockCountAffectedByBooster).ToList();
        List<uint> emojis = [.. slots, .. blocks.Select(block => block.matchModeEmojiBlock.EmojiIndex)];
        // Slots [3, 3] and blocks [3, 3] hold one kind, so nothing would change. Empty lists end
        // here too, which keeps emojis[0] below within range.
        if (emojis.Distinct().Count() < 2) return false;

        // Slots [2, 5] give 5. With empty slots the first of the chosen blocks decides.
        var target = slots.Count > 0 ? slots[^1] : emojis[0];
        // A new list is set through Replace, so that the listeners hear of the change.
        Game.ReplaceMatchModeEmojiStorage(slots.ConvertAll(_ => target));
        foreach (var block in blocks) block.ReplaceMatchModeEmojiBlock(target);
        Contexts.sharedInstance.audio.CreateGameAudio(sound);
        Store(Count - 1);
        match.Tally.EmojiBoosterUseCount++;
        Tracking.Instance.TrackMatchModeEmojiBoosterUsed();
        return true;
    }

    public static void OfferVideo(UiButtonBase button)
    {
        // The game stands still during the offer, so each of the three outcomes has to close the
        // pause.
        var pause = MatchModeService.CreatePauseRequest();
        button.ShowRewardedVideo(new(MatchModeService.NameForTracking, "match_powerup"), () =>
        {
            Store(Count + 1);
            Tracking.Instance.TrackMatchModeBoosterReceived();
            pause.Close();
        }, onFailed: pause.Close, onGivenUp: pause.Close);
    }

    static void Store(uint count)
    {
        Game.ReplaceMatchModeBoosterCount(count);
        Stock.Value = (int)count;
    }
}
