using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Ui.Popups;

namespace Dravik.Meta.Modes.Endless.Milestones;

/// <summary>A new rank, and how much nearer the next prize has come.</summary>
public sealed class EndlessLevelUpMilestonePopupView : EndlessLevelUpPopupView
{
    public const float MilestoneTime = 0.5f;
    const float FillDelay = 0.2f;

    public MilestoneProgressView MilestoneProgress;

    /// <summary>What comes when the bar is done.</summary>
    public Fold WayOn;

    /// <summary>For a layout that adds something of its own: the popup comes in; the bar is done.</summary>
    public event Action? ShowEvent, PostMileStoneEvent;

    protected override AdCallParameters? AdParameters => new("endless_LevelUp", "");

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var step = EndlessMilestones.Advance();
        if (step.Owed != null) entity.Paying(step.Owed);
        MilestoneProgress.Setup(step);
    }

    protected override void Enter()
    {
        base.Enter();
        MilestoneProgress.Show(MilestoneTime + FillDelay, AfterMilestoneAnimation);
        ShowEvent?.Invoke();
    }

    void AfterMilestoneAnimation()
    {
        WayOn.Open();
        PostMileStoneEvent?.Invoke();
    }
}
