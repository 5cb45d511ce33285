/*
 * Runs the pass's main page. Link binds the pass and creates one row per level, Show draws the
 * state and scrolls to the player's level, and AddListeners connects the buttons and subscribes to
 * changes of level, tokens and booster. Each of these paths draws through Redraw, which derives
 * labels, bar and rows from the pass alone. The listeners hear about any pass, so the handlers
 * first compare the entity with the bound one.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Monetization.Store;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Views;

/// <summary>The pass's own page: how far the player is, the booster, and the track with all rewards.</summary>
public sealed class BattlePassMainScreenView : ModalUiScreen, IModalDelegate,
    IAnyBattlePassLevelListener, IAnyBattlePassTokenAmountListener, IAnyBattlePassTokensBoosterListener
{
    const float GlideDelay = 0.25f, GlideTime = 1, TooltipTime = 6;

    /// <summary>In the last seconds of a pass a booster isn't worth having.</summary>
    const double BoosterClosing = 30 * 60;

    /// <summary>
    /// Ordered by level, with index 0 for the first, although on screen the order is reversed.
    /// </summary>
    readonly List<BattlePassRewardUiViewCell> rows = [];
    /// <summary>
    /// Null while the view isn't subscribed.
    /// </summary>
    BattlePassEntity? listener;
    Tween? glide;

    public BattlePassBinding Season;
    public RectTransform Body;
    public UiLabel LevelLabel;
    public UiLabel ProgressLabel;
    public ProgressBar ProgressBar;
    public ScrollView Scroll;
    public Tooltip Tooltip;
    public UiButtonBase InfoButton;
    public UiButton GetAllRewardsButton;
    public UiButton GetTokensBoosterButton;
    public UiButton ShowTokensBoosterTooltipButton;

    /// <summary>
    /// The limit is inclusive: with 1800 seconds left the booster is still offered, with 1799 no
    /// longer. The store has to offer the theme's product as well.
    /// </summary>
    public static bool OffersBooster(BattlePassEntity pass) =>
        pass is { Config.TokensBoosterEnabled: true, hasBattlePassTokensBooster: false, IsActiveAndNeedsTokens: true, SecondsLeft: >= BoosterClosing }
        && IapService.Instance.Offers(pass.Config.Theme.TokensBoosterIapProduct.Name);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        if (Season.Bind(entity, nameof(BattlePassMainScreenView)) is not { } pass) return;
        // Relies on the rewards coming in pairs, level by level, with both entries present even
        // for an empty reward; each pair fills one row.
        var levels = contexts.battlePass.GetBattlePassRewards(pass.Config.Id).Chunk(2).ToList();
        // Rows are kept when the view is linked again, and only missing ones are created.
        while (rows.Count < levels.Count)
        {
            rows.Add(Assets.Instantiate<BattlePassRewardUiViewCell>(BattlePassRewardUiViewCell.Asset, Scroll.Content));
            rows[^1].SceneObject.Name += rows.Count - 1;
            // Each new row goes to the top, so the first level ends up at the bottom and the track
            // climbs upwards.
            rows[^1].Transform.SetAsFirstSibling();
        }
        foreach (var (row, rewards) in rows.Zip(levels)) row.Setup(pass, rewards[0], rewards[1], Tooltip);
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        if (Season.Pass is not { } pass) return;
        Redraw(pass);
        // The scroll target is computed from the rows' positions, so the layouts must be up to
        // date before scrolling.
        Layouts.Rebuild(Body);
        Layouts.Rebuild(Scroll.Content);
        Scroll.ScrollToTheTop();
        // Reads the seen flag before the next line sets it; the other way round the glide would
        // not play on the first visit.
        ScrollToCurrentLevel(pass, isAnimated: !pass.isBattlePassScreenSeen);
        pass.isBattlePassScreenSeen = true;
    }

    public override void Hide(Action<IView>? onComplete = null)
    {
        base.Hide(onComplete);
        // A running glide would go on moving the scroll view after the page is hidden.
        glide?.Kill();
    }

    public void AddListeners()
    {
        if (Season.Pass is not { } pass) return;
        InfoButton.AddClickListener(_ => BattlePassService.ShowIntroPopup(pass));
        GetAllRewardsButton.AddClickListener(_ => BattlePassService.ShowOfferPopup(pass));
        GetTokensBoosterButton.AddClickListener(_ => BattlePassService.ShowTokensBoosterPopup(pass));
        // Works as a toggle. Any alpha above 0 counts as visible, so a click on a half-faded
        // tooltip hides it.
        ShowTokensBoosterTooltipButton.AddClickListener(_ =>
        {
            if (Tooltip.Group.Alpha > 0) Tooltip.Hide();
            else ExplainBooster(pass);
        });

        listener = Contexts.battlePass.CreateListenerEntity(this);
        listener.AddAnyBattlePassLevelListener(this);
        listener.AddAnyBattlePassTokenAmountListener(this);
        listener.AddAnyBattlePassTokensBoosterListener(this);
        // Catches up on changes made before the subscription.
        Redraw(pass);
    }

    public void RemoveListeners()
    {
        // The click handlers are lambdas that no field keeps, so they can only be removed all at
        // once.
        foreach (var button in (UiButtonBase[])[InfoButton, GetAllRewardsButton, GetTokensBoosterButton, ShowTokensBoosterTooltipButton])
            button.RemoveAllClickListeners();
        StopListening();
    }

    public void OnAnyBattlePassLevel(BattlePassEntity entity, int value)
    {
        if (entity != Season.Pass) return;
        Redraw(entity);
        ScrollToCurrentLevel(entity, isAnimated: false);
    }

    public void OnAnyBattlePassTokenAmount(BattlePassEntity entity, int value)
    {
        if (entity == Season.Pass) Redraw(entity);
    }

    public void OnAnyBattlePassTokensBooster(BattlePassEntity entity, int value)
    {
        if (entity != Season.Pass || !entity.Config.TokensBoosterEnabled) return;
        // Runs the Follow steps now instead of at the end of the frame: the booster button has to
        // be visible and laid out before the tooltip is placed at it.
        Season.LateUpdate();
        Layouts.Rebuild(Body);
        ExplainBooster(entity);
    }

    protected override void OnDestroyed() => StopListening();

    /// <summary>
    /// Called both on removal of the listeners and on destruction; the null check lets the second
    /// call do nothing.
    /// </summary>
    void StopListening()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
    }

    void ExplainBooster(BattlePassEntity pass) => Tooltip.Show(ShowTokensBoosterTooltipButton.Rect,
        Contexts.app.localization.value.BattlePassTokensBoosterTooltip($"{pass.Config.TokensBoosterMultiplier}"), TooltipTime);

    void Redraw(BattlePassEntity pass)
    {
        var (levels, level) = (pass.Config.Levels, pass.battlePassLevel.Value);
        // Past the last level the index is clamped, so the last level's cost stands in and tokens
        // are set equal to it. At a cost of 50, a finished pass shows 50 of 50 and a full bar.
        var (isFull, cost) = (level >= levels.Length, levels.GetAtIndexClamped(level)!.LevelUpCost);
        var tokens = isFull ? cost : pass.battlePassTokenAmount.Value;
        LevelLabel.Localize(texts => isFull ? texts.BattlePassProgressMaxLevel : texts.BattlePassLevel($"{level + 1}"));
        ProgressLabel.Localize(texts => texts.BattlePassProgress($"{tokens}", $"{cost}"));
        ProgressBar.Value = (float)tokens / cost;
        // At level value 3 with 20 of 50 tokens, rows 0 to 2 are full and reached, row 3 shows 0.4
        // and the rest 0, while the label above reads level 4.
        foreach (var (index, row) in rows.Index()) row.ShowProgress(index < level ? 1 : index == level ? ProgressBar.Value : 0, isReached: index < level);
    }

    void ScrollToCurrentLevel(BattlePassEntity pass, bool isAnimated)
    {
        // Aims at the last level reached, one below the current index. At level 0 the index is -1
        // and is clamped to the first row.
        var target = Scroll.GetElementNormalizedVerticalPosition(rows.GetAtIndexClamped(pass.battlePassLevel.Value - 1)!.Rect, 0.5f);
        glide?.Kill();
        // Starts from 1, the top, where Show has just put the scroll view. It runs on unscaled
        // time, so a paused game doesn't stop it.
        if (isAnimated) glide = Tweens.Run(1, target, GlideTime, ScrollTo).Delay(GlideDelay).Ease(Ease.InOutCubic).Unscaled().Target(this);
        else ScrollTo(target);
    }

    void ScrollTo(float height) => Scroll.NormalizedPosition = Scroll.NormalizedPosition with { Y = height };
}
