/*
 * Builds the offer and hands its parts to the fields of ChallengeOfferView, which fills and
 * animates them. Two faces of equal size lie centred in one area: the question mark and the card
 * with level and reward. The view shows one of them at a time. Below them stands a column with
 * three play buttons, of which the view's Setup leaves one active.
 */
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Challenges.Offer;

public static class ChallengeOfferLayout
{
    const float Width = 640, Height = 270;

    public static ChallengeOfferView ChallengeOffer(this Box box)
    {
        var column = box.Column(32);
        var view = column.SceneObject.Add<ChallengeOfferView>();
        var place = column.Area(Width, Height + 20);
        view.Flare = place.Rays(720, Palette.Yellow.WithAlpha(0.45f)).Transform;

        var hidden = place.Face(Palette.Purple);
        hidden.Picture("Question", 150).At(0.5f, 0.5f, 0, 6);
        view.Hidden = hidden.Rect;

        var card = place.Face(Palette.Orange);
        var medal = card.Area(190, 190);
        medal.Rect.At(0, 0.5f, 34, 6);
        medal.Layer("Disc", Shapes.FloatingPill);
        medal.Picture("Trophy", 134).At(0.5f, 0.5f);
        card.Heading("Challenge.GroupVariant.NewChallenge", 32).Size(390, 44).At(1, 1, -28, -26).Fitted();
        view.ChallengeLevel = card.Heading(size: 56).Size(390, 72).At(1, 1, -28, -68).Fitted();
        var reward = card.Pill(76, 12, new(16, 28, 0, 0));
        reward.Rect.Width(220).At(1, 0, -113, 40);
        reward.Picture("Coin", 52);
        view.Reward = reward.Heading(size: 44);
        // The view scales this rect, so medal, texts and reward grow together with the card.
        view.Reveal = card.Rect;

        var buttons = column.Column(0);
        (view.ButtonGroup, view.ButtonColumn) = (buttons.SceneObject.Add<CanvasGroup>(), buttons.SceneObject.Get<VerticalLayout>()!);
        view.FreePlayButton = buttons.Button("Challenge.GroupVariant.Play", UiButtonStyle.Accent1, "Play").Named("FreePlayButton");
        view.RvPlayButton = buttons.VideoButton("Challenge.GroupVariant.Play").Named("RvPlayButton");
        view.BuyAndPlayButton = buttons.PriceButton("Challenge.GroupVariant.Play").Named("BuyAndPlayButton");
        // BuyAndPlay also handles a price that cannot be paid, so the tap has to arrive then too.
        view.BuyAndPlayButton.AnswersWhenDisabled = true;
        return view;
    }

    static Box Face(this Box place, Color color)
    {
        var face = new Box(place.Area(Width, Height).SceneObject, Surface.Stage);
        face.Rect.At(0.5f, 0.5f);
        face.Layer("Plate", Shapes.Key(160), color);
        return face;
    }
}
