/*
 * Holds the cells for skins that are bought, given for a video, filled by progress, reached by
 * levels or opened by time. Each builds on SkinSelectionBase: it overrides Refresh to show its own
 * terms, Unlock to act on a click, or LockedLook for the tint. Those that depend on further events
 * subscribe in Link after the base class and unsubscribe in Unlink before it. Level and time cells
 * only show how far things are and leave a click on a locked skin to the base class.
 */
using Dravik.App.UserData;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

// The ways to come by a skin that its own place on the page shows.

/// <summary>Has a price of its own.</summary>
public sealed class SkinSelectionBuyUnlockView : SkinSelectionBase
{
    const float TooDear = 0.5f;

    public UiLabel CostLabel;
    public CanvasGroup Price;

    protected override Color LockedLook => Config.SkinProgressUnlockableIcon;

    int Cost => LinkedEntity.skinUnlockOrder.Value;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        // Already calls the Refresh below, so the price is right before the first balance change
        // arrives.
        base.Link(contexts, entity);
        BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;
    }

    public override void Unlink()
    {
        // The wallet isn't tied to the entity, so this goes without the check on the entity that
        // listeners need.
        BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;
        base.Unlink();
    }

    protected override void Refresh()
    {
        base.Refresh();
        CostLabel.Localize(texts => texts.Grouped(Cost));
        // At a price of 500, a balance of 500 shows it in full and 499 at half strength.
        Price.Alpha = CurrencyService.GetGoldCurrencyBalance() >= Cost ? 1 : TooDear;
    }

    protected override void Unlock()
    {
        // The spend decides, not the dimmed price: if it fails, nothing is won and the click is
        // refused.
        if (!CurrencyService.TrySpend(Cost, "unlock_skin_specific", SkinId))
        {
            base.Unlock();
            return;
        }
        SkinService.Win(LinkedEntity);
        ApplySkin();
    }

    /// <summary>
    /// Runs for each currency, as Refresh reads the gold balance itself.
    /// </summary>
    void OnBalanceChanged(string currency, int balance) => Refresh();
}

/// <summary>Comes for a video.</summary>
public sealed class SkinSelectionRewardedUnlockView : SkinSelectionBase
{
    static readonly AdCallParameters video = new("skin", "skin_unlock_rewarded");

    /// <summary>
    /// The flag matters for the tint alone; Unlock doesn't ask for it.
    /// </summary>
    protected override Color LockedLook => LinkedEntity.isSkinUnlockable ? Config.SkinProgressUnlockableIcon : base.LockedLook;

    protected override void Unlock()
    {
        // The callback comes after the video, so it holds on to the clicked skin and not to the
        // view's link.
        var skin = LinkedEntity;
        Button.ShowRewardedVideo(video, () => SkinService.Win(skin));
    }
}

/// <summary>Is filled at the ends of levels. Whoever gave it up then can have it here for a video.</summary>
public class SkinSelectionProgressUnlockView : SkinSelectionBase, ISkinUnlockableListener, ISkinUnlockableRemovedListener
{
    static readonly AdCallParameters video = new("skin", "unlock_progress_skin");

    public SceneObject LockIcon;
    public SceneObject Video;

    protected override Color LockedLook => LinkedEntity.isSkinUnlockable ? Config.SkinProgressUnlockableIcon : base.LockedLook;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddSkinUnlockableListener(this);
        entity.AddSkinUnlockableRemovedListener(this);
    }

    public override void Unlink()
    {
        // A disabled entity is left alone, while base.Unlink runs in either case.
        if (LinkedEntity is { isEnabled: true } entity)
        {
            entity.RemoveSkinUnlockableListener(this);
            entity.RemoveSkinUnlockableRemovedListener(this);
        }
        base.Unlink();
    }

    public void OnSkinUnlockable(GameEntity entity) => Refresh();
    public void OnSkinUnlockableRemoved(GameEntity entity) => Refresh();

    protected override void Refresh()
    {
        base.Refresh();
        // Just one of the two icons is on: the lock until the skin is unlockable, then the video.
        LockIcon.SetActive(!LinkedEntity.isSkinUnlockable);
        Video.SetActive(LinkedEntity.isSkinUnlockable);
    }

    protected override void Unlock()
    {
        var skin = LinkedEntity;
        // Only an unlockable skin is offered for a video; before that a click is refused.
        if (skin.isSkinUnlockable) Button.ShowRewardedVideo(video, () => SkinService.Win(skin));
        else base.Unlock();
    }
}

/// <summary>Shows the skin in its full colours from the start.</summary>
public sealed class CustomSkinSelectionProgressUnlockView : SkinSelectionProgressUnlockView
{
    /// <summary>
    /// Hides the difference in tint between locked and unlockable; the icons still tell them apart.
    /// </summary>
    protected override Color LockedLook => Config.SkinProgressUnlockedIcon;
}

/// <summary>Opens with the levels that the player has won.</summary>
public class SkinSelectionLevelUnlockView : SkinSelectionBase, IAnyCurrentLevelListener
{
    public UiLabel LevelText;

    /// <summary>
    /// Subclasses swap the count here and keep the text and the listener.
    /// </summary>
    protected virtual int Completed => LevelService.GetCompleteNormalLevelCount();

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyCurrentLevelListener(this);
    }

    public override void Unlink()
    {
        if (LinkedEntity is { isEnabled: true } entity) entity.RemoveAnyCurrentLevelListener(this);
        base.Unlink();
    }

    public void OnAnyCurrentLevel(GameEntity entity, int value) => Refresh();

    protected override void Refresh()
    {
        base.Refresh();
        // The needed number is the skin's unlock order, so 7 completed of 10 are passed as 7 and
        // 10.
        var (complete, total) = (Completed, LinkedEntity.skinUnlockOrder.Value);
        LevelText.Localize(texts => texts.SkinSelectorSkinButtonLevelLock(
            complete.ToText(), total.ToText()));
    }
}

/// <summary>Counts how far the player is on the main track, however they got there.</summary>
public sealed class CustomSkinSelectionLevelUnlockView : SkinSelectionLevelUnlockView
{
    protected override int Completed => LevelService.FurthestLevel;
}

/// <summary>Opens after a while, counted down by the second.</summary>
public sealed class SkinSelectionTimeUnlockView : SkinSelectionBase, IUpdated
{
    public UiLabel RemainingTime;

    long secondsShown = -1;

    public void Update()
    {
        // Also covers a view without a link, and stops the countdown once the skin is unlocked.
        if (LinkedEntity is not { isEnabled: true, hasSkinUnlockTime: true, isSkinUnlocked: false } skin) return;
        // Division cuts to whole seconds, so the text is built about once a second: 12.9 s and
        // 12.1 s left both give 12.
        var seconds = (skin.skinUnlockTime.Value - Clock.UtcNow).Ticks / TimeSpan.TicksPerSecond;
        if (seconds == secondsShown) return;
        secondsShown = seconds;
        Write(TimeService.Instance.GetReadableTimeSpan(Clock.UtcNow, skin.skinUnlockTime.Value));
    }

    void Write(string time) => RemainingTime.Localize(texts => texts.Time(time));
}
