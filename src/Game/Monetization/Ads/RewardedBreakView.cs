using System.Globalization;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Ads;

/// <summary>A short break with a countdown. Whoever stays to its end has earned the reward.</summary>
public sealed class RewardedBreakView : ModalUiPopup, IModalDelegate, IUpdated
{
    public const float Duration = 5;

    public ProgressBar Progress;
    public UiLabel SecondsLeft;
    public UiButton GiveUpButton;

    double end;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        end = Clock.UnscaledTime + Duration;
        Update();
    }

    public override void OnDestroyed(GameEntity entity)
    {
        if (entity.hasAsyncCanvasView) entity.asyncCanvasView.Value.TrySetResult(Clock.UnscaledTime >= end);
        base.OnDestroyed(entity);
    }

    public void Update()
    {
        if (IsClosed) return;
        var left = Math.Max(0, end - Clock.UnscaledTime);
        Progress.Value = 1 - (float)left / Duration;
        SecondsLeft.Text = Math.Ceiling(left).ToString(CultureInfo.InvariantCulture);
        if (left == 0) LinkedEntity.Close();
    }

    public void AddListeners() => GiveUpButton.AddClickListener(GiveUp);
    public void RemoveListeners() => GiveUpButton.RemoveClickListener(GiveUp);

    void GiveUp(UiButtonBase button) => LinkedEntity.Close();
}
