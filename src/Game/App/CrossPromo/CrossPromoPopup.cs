/*
 * Shows one creative at a time from the app configuration and lets the player page through them in
 * a circle or open the store page. Link picks a random one to start with; after that the buttons
 * go through SetCreative, which moves the index at once and plays a fade that swaps the picture
 * halfway. Link also takes the banner ad down, and OnDestroyed asks for it again.
 */
using Dravik.App.Config;
using Dravik.Engine.Tweening;
using Dravik.Engine.Web;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.App.CrossPromo;

/// <summary>Pages through pictures of other games and leads to their store pages.</summary>
public sealed class CrossPromoPopup : ModalUiScreen, IModalDelegate
{
    const float FadeTime = 0.2f;

    public UiImageButton NextButton;
    public UiImageButton PreviousButton;
    public UiButton DownloadButton;
    public UiImage Foreground;
    public UiImage Background;

    CrossPromoCreative[] creatives = [];
    int index;
    Tween? change;

    public CrossPromoCreative CurrentCreative => creatives[index];

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        creatives = contexts.config.app.CrossPromoCreativesAndroid;
        // CurrentCreative would throw on an empty list, so the screen closes before anything reads
        // it.
        if (creatives.Length == 0)
        {
            entity.Close();
            return;
        }
        AdService.Instance.DestroyBanner();
        index = RandomService.App.Int(0, creatives.Length);
        (Background.Color, Foreground.Sprite) = (CurrentCreative.BackgroundColor, CurrentCreative.Foreground);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        // A fade still running would go on to change a view that is being destroyed.
        change?.Kill();
        base.OnDestroyed(entity);
        AdService.Instance.ShowBanner();
    }

    public void AddListeners()
    {
        NextButton.AddClickListener(_ => SetNextCreative());
        PreviousButton.AddClickListener(_ => SetPreviousCreative());
        DownloadButton.AddClickListener(_ => RedirectToStore());
    }

    public void RemoveListeners()
    {
        NextButton.RemoveAllClickListeners();
        PreviousButton.RemoveAllClickListeners();
        DownloadButton.RemoveAllClickListeners();
    }

    public void SetNextCreative() => SetCreative(index + 1);

    /// <summary>
    /// Adding the length keeps the sum from falling below zero, where % would give a negative
    /// index. With 5 creatives, going back from 0 gives 0 + 5 - 1 = 4, the last one.
    /// </summary>
    public void SetPreviousCreative() => SetCreative(index + creatives.Length - 1);

    public void RedirectToStore() => WebAddress.Open(CurrentCreative.StoreURL);

    /// <summary>The picture changes in the dark.</summary>
    void SetCreative(int next)
    {
        // The index moves before the fade is built, because the fade reads its final background
        // colour from CurrentCreative right away. The download button thus leads to the new game
        // while the old picture is still darkening.
        index = next % creatives.Length;
        // On quick clicks the older fade has to go first, or two would pull at the same colours.
        change?.Kill();
        change = Tweens.Sequence().Unscaled().Target(this)
            .Append(Background.Image.ColorTo(Color.Black, FadeTime).Ease(Ease.Linear))
            .Join(Foreground.Image.ColorTo(Color.Black, FadeTime).Ease(Ease.Linear))
            .AppendCallback(ShowPicture)
            .Append(Background.Image.ColorTo(CurrentCreative.BackgroundColor, FadeTime).Ease(Ease.Linear))
            .Join(Foreground.Image.ColorTo(Color.White, FadeTime).Ease(Ease.Linear));
    }

    void ShowPicture()
    {
        Foreground.Sprite = CurrentCreative.Foreground;
        Tracking.Instance.TrackCrossPromoImpression();
    }
}
