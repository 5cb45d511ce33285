/*
 * Builds the popups at the end of a level, won or failed. The won ones with coins all run through
 * Complete<T>, which puts praise, an optional feature widget, goals, coins and the button into one
 * card and hands the changing parts to the view. The Blueprint names must match those that
 * LevelEndPopups.ForComplete and ForFailed return, which is why some are shared constants. Praise
 * also serves the endless popups.
 */
using Dravik.App.Effects;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Levels.End;
using Dravik.Meta.BattlePass.Sources;
using Dravik.Meta.Challenges.Offer;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.Goals;
using Dravik.Meta.GiftBoxes.Progress;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Skins;
using Dravik.Meta.SkinTrack;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;

namespace Dravik.Composition;

/// <summary>Where the features' parts stand in the popups at a level's end.</summary>
static partial class LevelEndPopupsLayout
{
    [Blueprint("Dravik LevelCompletePopup")]
    static SceneObject Complete() => Complete(null);

    [Blueprint(LevelEndPopups.Skin)]
    static SceneObject CompleteWithSkin() => Complete(popup => popup.SkinProgress());

    /// <summary>
    /// Two names lead to the same layout: Gift is chosen by LevelEndPopups, PlainGift by
    /// DefaultSkinLevelProvider.
    /// </summary>
    [Blueprint(LevelEndPopups.Gift)]
    [Blueprint(LevelEndPopups.PlainGift)]
    static SceneObject CompleteWithGift() => Complete(popup => popup.GiftProgress());

    [Blueprint("Dravik LevelCompleteChallengeOfferPopup")]
    static SceneObject CompleteWithOffer() => Complete(popup => popup.ChallengeOffer());

    /// <summary>
    /// The view type is given here because Complete&lt;T&gt; looks for it: with this view the popup
    /// also gets a subtitle beside its widget and a coin multiplier.
    /// </summary>
    [Blueprint("Dravik LevelCompleteSkinProgressionTrackPopup")]
    static SceneObject CompleteWithTrack() => Complete<DravikLevelCompleteSkinPopupView>(popup => popup.SkinProgressionTrack());

    [Blueprint(DravikLevelCompleteSkinPopupWithTokensView.Asset)]
    static SceneObject CompleteWithTokens() => Complete<DravikLevelCompleteSkinPopupWithTokensView>(popup => popup.SkinProgressionTrack());

    /// <summary>
    /// For popups whose widget needs no view of its own. A null widget gives the plain popup.
    /// </summary>
    static SceneObject Complete(Func<Box, LevelEndWidget>? widget) => Complete<LevelCompletePopupView>(widget);

    /// <param name="widget">The part that a feature brings in before the coins.</param>
    static SceneObject Complete<T>(Func<Box, LevelEndWidget>? widget) where T : LevelCompletePopupView, new()
    {
        var popup = Build.Popup(out T view, canClose: false).Shrinking();
        popup.Praise(view);
        // Null for the other views. The assignments through host?. below are then skipped along
        // with their right-hand sides, so the parts built there do not come into being.
        var host = view as DravikLevelCompleteSkinPopupView;
        if (widget == null || host != null)
        {
            // The line of text stands where no widget takes its room, or where the host view keeps
            // hold of it. The skin, gift and offer popups have a widget and no host, so they go
            // without.
            var subtitle = popup.Rising(at: 0.12f);
            subtitle.Text("LevelComplete.Text");
            host?.SubTitle = subtitle.SceneObject;
        }
        // Without a widget the whole chain yields null, and the view's Widget is null too.
        view.Widget = widget?.Invoke(popup).Popping(at: 0.2f);

        // Goals, coins, multiplier and button share this folded box, which the view receives as
        // Rewards and can treat as one.
        var rewards = popup.Folded(out view.Rewards);
        rewards.Goals(at: 0.05f);
        view.CurrencyReward = rewards.CoinLine().Popping(at: 0.15f);
        // With a null host CoinMultiplier is not even called, so the plain, skin, gift and offer
        // popups have no multiplier at all.
        host?.InteractiveCoinMultiplierView = rewards.Rising(at: 0.25f).CoinMultiplier();
        view.ContinueButton = rewards.Rising(at: 0.45f).Button("LevelComplete.Continue").OnEscape();

        // It covers the level's own counter, which is dimmed.
        view.CurrencyUiView = popup.HeaderCoins(hides: true);
        return popup;
    }

    [Blueprint("LevelCompletePopup")]
    static SceneObject CompleteWithoutCoins()
    {
        // Shares the praise with the other won popups but not Complete<T>: there are no goals, no
        // coins and no counter in the header.
        var popup = Build.Popup(out PlainLevelCompletePopupView view, canClose: false);
        popup.Praise(view);
        popup.Rising(at: 0.12f).Text("LevelComplete.Text");
        popup.Space(8);
        view.ContinueButton = popup.Rising(at: 0.6f).Button("LevelComplete.Continue").OnEscape();
        return popup;
    }

    [Blueprint("Dravik LevelFailPopup")]
    static SceneObject Fail()
    {
        // Praise is not used here, so the face and the title are set up by hand.
        var popup = Build.Popup(out LevelFailPopupView view, canClose: false);
        popup.Emoji<FailEmojiView>("SadFace");
        view.Title = popup.Rising(at: 0.2f).Title();
        popup.Rising(at: 0.3f).Text("LevelFail.Text");
        popup.Space(8);
        // Comes in at 1.5, well after the text at 0.3, while the button of a won level follows at
        // 0.45 or 0.6.
        view.ContinueButton = popup.RisingLate(at: 1.5f).Button("LevelFail.Continue", icon: "Retry").OnEscape();
        return popup;
    }

    /// <summary>
    /// Sets the view's Title, so callers need not. It is internal because EndlessLayout calls it as
    /// well.
    /// </summary>
    internal static void Praise(this Box popup, LevelEndPopupView view)
    {
        var emoji = popup.Emoji<SuccessEmojiView>("GoldStar", "Trophy", "Crown", "HappyFace");
        (emoji.RotationDelay, emoji.JumpRotations) = (0.2f, [(7, 0.14f), (-7, 0.24f), (0, 0.14f)]);
        popup.RaysBehind(emoji);
        view.Title = popup.Rising(at: 0.05f).Title();
    }

    /// <summary>A face or a prize that looks over the card's upper edge.</summary>
    static T Emoji<T>(this Box card, params string[] pictures) where T : EmojiView, new()
    {
        var place = card.EmblemArea();
        var emoji = place.SceneObject.Add<T>().Popping(at: 0.05f);
        // The view gets all the pictures, and the image below starts with the first. At least one
        // name is needed, for pictures[0] fails on an empty list.
        emoji.Emojis = [.. pictures.Select(name => Picture.Find(name)!)];
        emoji.Image = place.Picture(pictures[0], Box.EmblemSize).At(0.5f, 0.5f).Image;
        return emoji;
    }
}
