/*
 * Overlay that plays token awards one step at a time. An award puts its steps in the queue and, if
 * nothing is running, fades the counter in; CountNext then calls itself through each step's
 * completion until the queue is empty, and fades out after a pause. isCounting guards that loop,
 * so an award that comes in meanwhile only lengthens the queue.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.BattlePass.Views;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Util.Tweening;

namespace Dravik.Meta.BattlePass.Tokens;

/// <summary>Shows up over whatever is open when tokens come, counts them level by level, and goes again.</summary>
public sealed class BattlePassTokenScreenView : EngineView, IAnyBattlePassTokensAwardedListener
{
    public const string Asset = "BattlePassTokenPopup";

    const float FadeDuration = 0.25f, TimeActive = 1;

    /// <summary>
    /// Each step keeps its own pass, since awards of different passes may wait in the same queue.
    /// </summary>
    readonly Queue<(BattlePassEntity Pass, BattlePassTokenAwardLevelStep Step)> steps = [];
    BattlePassEntity? listener;
    /// <summary>
    /// Kept so that a new award can stop it during its pause or its fade.
    /// </summary>
    Tween? leaving;
    bool isCounting;

    public CanvasGroup CanvasGroup;
    public BattlePassTokenUiView Counter;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // The awards are events of the battle pass context, while this view belongs to a game
        // entity; it therefore needs a listener entity there and must destroy it itself.
        listener = contexts.battlePass.CreateListenerEntity(this);
        listener.AddAnyBattlePassTokensAwardedListener(this);
        Counter.SceneObject.SetActive(false);
    }

    public void OnAnyBattlePassTokensAwarded(BattlePassEntity entity, List<BattlePassTokenAwardLevelStep> awardLevelSteps, int totalTokenCount)
    {
        if (entity.Pass is not { } pass || awardLevelSteps.Count == 0) return;
        foreach (var step in awardLevelSteps) steps.Enqueue((pass, step));
        // The running loop will reach the new steps. A second one would count on the same counter
        // at the same time.
        if (isCounting) return;

        isCounting = true;
        // Left alive, the old fade-out would work against the fade-in and switch the counter off
        // in mid-count.
        leaving?.Kill();
        Transform.SetAsLastSibling();
        // Shows the state before the first step, so that the fade-in does not reveal the numbers
        // of the last award.
        Counter.Prepare(pass, awardLevelSteps[0]);
        // Shortened by what is already visible: from an alpha of 0.4 it takes 0.25 * 0.6 = 0.15
        // seconds, from full alpha none.
        CanvasGroup.FadeTo(1, FadeDuration * (1 - CanvasGroup.Alpha)).Unscaled().OnComplete(CountNext);
    }

    protected override void OnDestroyed()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
    }

    void CountNext()
    {
        // Repeated for each step, as a popup may have opened on top since the last one.
        Transform.SetAsLastSibling();
        // An empty queue ends the count, and so does a pass whose entity is no longer enabled.
        if (steps.TryDequeue(out var next) && next.Pass.isEnabled)
        {
            Counter.Count(next.Pass, next.Step).OnComplete(CountNext);
            return;
        }
        isCounting = false;
        // The counter stays up for TimeActive first and is switched off only once it is invisible.
        leaving = CanvasGroup.FadeTo(0, FadeDuration).Delay(TimeActive).Unscaled().OnComplete(() => Counter.SceneObject.SetActive(false));
    }
}

static class BattlePassTokenScreenLayout
{
    [Blueprint(BattlePassTokenScreenView.Asset)]
    static SceneObject Screen()
    {
        var whole = Build.View(out BattlePassTokenScreenView view);
        // Starts out invisible and never blocks raycasts, so whatever lies beneath can still be
        // tapped.
        view.CanvasGroup = whole.SceneObject.Add<CanvasGroup>();
        (view.CanvasGroup.Alpha, view.CanvasGroup.BlocksRaycasts) = (0, false);

        var pill = whole.Pill(128, 20, new(14, 14, 0, 0));
        pill.Rect.Width(440).At(0.5f, 1, 20, 4 - Build.Top);
        var counter = view.Counter = pill.SceneObject.Add<BattlePassTokenUiView>();
        var season = counter.Season = pill.SceneObject.Add<BattlePassBinding>();
        counter.Icon = pill.TokenDisc(season, 100);

        var middle = pill.Column(4);
        middle.Rect.Grow();
        counter.MoneyText = middle.Heading(size: 40).Fitted();
        counter.Bar = middle.ProgressBar(160, 22).Grow();
        season.Dress(pass => counter.Bar.Fill.Color = pass.Config.Theme.Accent);

        var level = pill.Area(100, 100);
        level.Layer("Plate", Shapes.Pill, Palette.Yellow);
        counter.LevelLabel = level.Heading(size: 46).Size(80, 100).At(0.5f, 0.5f).Fitted();
        return whole;
    }
}
