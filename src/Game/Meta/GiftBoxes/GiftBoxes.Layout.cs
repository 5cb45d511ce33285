/*
 * Builds the objects of the gift boxes in code: the box that stands in a level and the popup that
 * offers one. BoxInLevel puts a model into Animated, which finds the parts that GiftBoxView moves,
 * and adds a collider and a dark spotlight. The generic Popup lays out the heading, the reveal,
 * the hints and the buttons, and fills the fields that GiftPopupView reads once it is linked. The
 * two Blueprint methods tie these builders to the names in GiftBoxService.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.GiftBoxes;

public static class GiftBoxesLayout
{
    /// <summary>No plain block has this colour.</summary>
    static readonly Color paper = Color.Hex("#E2358C");

    [Blueprint(GiftBoxService.View)]
    static SceneObject InLevel()
    {
        // The ad icon is added only here, so other callers of BoxInLevel get a box without one.
        var view = BoxInLevel(PrizeModels.Gift(paper, Palette.Yellow), Palette.Purple);
        view.AdIcon = new("AdIcon", view.Transform);
        view.AdIcon.Transform.LocalPosition = new(0.5f, -0.2f, -0.6f);
        view.AdIcon.Transform.AddSprite(new RoundedPicture { Radius = 124 }, 0.3f, color: Palette.White, order: 1).Facing();
        view.AdIcon.Transform.AddSprite(Picture.Find("Video")!, 0.18f, color: Palette.Ink, order: 2).Facing();
        return view.SceneObject;
    }

    [Blueprint(GiftBoxService.Popup)]
    static SceneObject Popup() => Popup(out LevelGiftPopupView _, null);

    /// <param name="model">About one unit large, as those of <see cref="PrizeModels"/>.</param>
    /// <param name="light">The colour of the stage on which it is opened.</param>
    public static DravikGiftBoxView BoxInLevel(SceneObject model, Color light)
    {
        var view = new SceneObject("GiftBox").Add<DravikGiftBoxView>();
        view.Collider = view.SceneObject.Add<BoxCollider>();
        // The scale of 0.84 needs a transform of its own: GiftBoxView tweens its scale to absolute
        // values such as 1, which would wipe it out.
        var fitted = new SceneObject("Fitted", view.Transform).Transform;
        fitted.LocalScale = new(0.84f);
        view.Gift = Animated(model, fitted);

        // Starts inactive; GiftSpotlight.FadeTo switches it on.
        view.Spotlight = new SceneObject("Spotlight", view.Transform, active: false).Add<GiftSpotlight>();
        var behind = view.Spotlight.Transform;
        // Ordered from back to front. The rays must stay last, because GiftSpotlight turns the
        // last layer, and the alphas given here are those of full light.
        view.Spotlight.Layers =
        [
            behind.AddSprite(new RoundedPicture { Radius = 0 }, 60, color: light.Deep(), order: -3),
            behind.AddSprite(Shapes.Glow, 6, color: light, order: -2),
            behind.AddSprite(Shapes.Rays, 4.2f, color: Palette.White.WithAlpha(0.18f), order: -1),
        ];
        return view;
    }

    /// <summary>
    /// Two transforms share the motion: the new parent turns, trembles and scales, while the model
    /// inside it hops. The lid is looked up by name among the model's direct children; without one
    /// it stays null and GiftBoxView skips the lid's moves.
    /// </summary>
    public static GiftBoxView Animated(SceneObject model, Transform? parent)
    {
        var gift = new SceneObject("Animated", parent).Add<GiftBoxView>();
        model.Transform.SetParent(gift.Transform, false);
        (gift.GiftRoot, gift.OptionalGiftTop) = (model.Transform, model.Transform.Children.FirstOrDefault(child => child.SceneObject.Name == PrizeModels.Lid));
        return gift;
    }

    /// <summary>The box is in the middle, the words above it, the buttons below. Comes back with the column of the buttons.</summary>
    /// <param name="color">Without it the scene shows through.</param>
    /// <param name="middle">Adds the box, where it isn't the scene's.</param>
    public static Box Popup<T>(out T view, Color? color, Action<Box, T>? middle = null) where T : GiftPopupView, new()
    {
        var stage = Build.Stage(out view, color).Sheet("Parts");
        middle?.Invoke(stage, view);

        var heading = stage.Column(8);
        heading.Rect.Size(940, 240).At(0.5f, 0.5f, 0, 560);
        // One group for the title and the subtitle, so that both fade out together before the
        // reveal.
        view.ShowBeforeComplete = heading.SceneObject.Add<CanvasGroup>();
        view.Title = heading.Rising(at: 0.4f).Title("GiftBox.Title", 96).Size(940, 130).Fitted();
        heading.Rising(at: 0.55f).Text("GiftBox.Subtitle", 54);

        view.Reveal = stage.RewardReveal(420).At(0.5f, 0.5f, 0, -60);
        view.Reveal.Label.Size = 84;
        // Has no text key, since the count of taps is only known later;
        // LevelGiftPopupView.ShowHint fills it in.
        view.TapsLeft = Hint(stage);
        view.Openable = view.TapsLeft.SceneObject.Add<CanvasGroup>();
        view.ShowOnComplete = Hint(stage, "GiftBox.TapToContinue").SceneObject.Add<CanvasGroup>();
        view.BoxButton = stage.BareButton(1080, 1300).At(0.5f, 0.5f);

        var buttons = stage.Column(28);
        buttons.Rect.Size(700, 320).At(0.5f, 0.5f, 0, -620);
        // Both buttons share one place in the column, because GiftPopupView.Link shows at most one
        // of them, depending on whether a video is required.
        var offer = buttons.Rising(GiftPopupView.ShowDelay);
        view.GetGiftButton = Box.Glint(offer.VideoButton("GiftBox.GetGift"));
        view.GetGiftFreeButton = Box.Glint(offer.Button("GiftBox.GetGift"));
        // Rises at 1.5 + 1.9 = 3.4, well after the offer at 1.5.
        view.LoseGiftButton = buttons.Rising(GiftPopupView.ShowDelay + GiftPopupView.LoseGiftDelay)
            .Button("GiftBox.LoseGift", UiButtonStyle.Subtle).Small(420, 112).OnEscape();
        stage.HeaderCoins();
        return buttons;
    }

    /// <summary>
    /// Lies in the area of the buttons, whose column is centred at -620. They don't clash, as the
    /// hints start at alpha 0 and fade in only after Earned has hidden the buttons.
    /// </summary>
    static UiLabel Hint(Box stage, string? key = null) => stage.Heading(key, 58).Size(940, 90).At(0.5f, 0.5f, 0, -540).Fitted();
}
