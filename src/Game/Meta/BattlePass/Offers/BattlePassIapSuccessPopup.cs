/*
 * Shows the celebration after the purchase of all rewards: the elements scale up in turn, then
 * confetti and a fanfare go off together. The layout builds the scene and fills the view's fields;
 * Link then binds the season and starts the animation from them. The play button and the back
 * action both end in TryGoBack, which closes the open popups together.
 */
using Dravik.App.Audio;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Offers;

/// <summary>Celebrates that all rewards are bought. Every way out takes the offer below along.</summary>
public sealed class BattlePassIapSuccessPopup : ModalUiPopup, IModalDelegate, IBackHandler
{
    /// <summary>
    /// With the three elements of the layout the confetti comes after 0.5 + 3 * 0.5 = 2 seconds.
    /// </summary>
    const float Delay = 0.5f, ElementTime = 0.5f, ElementScale = 1.5f;

    static readonly AudioClip fanfare = new("RewardReveal");

    public BattlePassBinding Season;

    /// <summary>They grow one after the other; then the confetti flies.</summary>
    public Transform[] Elements;
    public ParticleEmitter Confetti;
    public UiButton PlayButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Without a pass to bind, the popup stays still: no growth, confetti or sound.
        if (Season.Bind(entity, nameof(BattlePassIapSuccessPopup)) == null) return;
        var sequence = Tweens.Sequence().Unscaled().Target(this).AppendInterval(Delay);
        // Append puts each tween behind the one before, so the order of Elements is the order in
        // which they grow.
        foreach (var element in Elements) sequence.Append(element.ScaleTo(ElementScale, ElementTime).Ease(Ease.OutBack));
        sequence.AppendCallback(Confetti.Play).AppendCallback(() => contexts.audio.CreateAppAudio(fanfare));
    }

    /// <summary>
    /// The listener is a lambda that no field holds, so RemoveListeners can't name it and clears
    /// all of the button's click listeners instead.
    /// </summary>
    public void AddListeners() => PlayButton.AddClickListener(_ => TryGoBack());

    public void RemoveListeners() => PlayButton.RemoveAllClickListeners();

    public bool TryGoBack()
    {
        // Closing only this popup would leave the offer, from which the purchase was made, open
        // underneath.
        ModalService.CloseAllPopups();
        return true;
    }
}

static class BattlePassIapSuccessPopupLayout
{
    [Blueprint("BattlePassIapSuccessPopup"), Blueprint("VadBattlePassIapSuccessPopup")]
    [Blueprint("EasterBattlePassIapSuccessPopup"), Blueprint("ValentineBattlePassIapSuccessPopup")]
    static SceneObject Popup()
    {
        var stage = Build.Stage(out BattlePassIapSuccessPopup view, Palette.Blue, canClose: true);
        // The season has to be set before the prizes are built, because the token picture takes it
        // from the view.
        view.Season = stage.SeasonStage();
        stage.Title("BattlePass.IapSuccessPopup.Title", 96).Fitted();

        var prizes = stage.Area(900, 640);
        prizes.Glow(1100, Palette.Yellow.WithAlpha(0.55f));
        view.Confetti = prizes.PaperBurst().At(0.5f, 0.5f);
        view.Elements =
        [
            prizes.Picture("Coins", 160).At(0.5f, 0.5f, -310, -110).Transform,
            prizes.Picture("Gift", 160).At(0.5f, 0.5f, 310, -110).Transform,
            prizes.Token(view.Season, 260).At(0.5f, 0.5f, 0, 20).Transform,
        ];

        stage.Text("BattlePass.IapSuccessPopup.Description", 48);
        view.PlayButton = stage.Button("BattlePass.IntroScreen.OkButton");
        stage.HeaderCoins();
        return stage;
    }
}
