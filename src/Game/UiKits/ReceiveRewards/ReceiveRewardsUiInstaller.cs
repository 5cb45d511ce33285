/*
 * Binds the interactor that plays the rewards. It is given the installer itself, so it reads the
 * three rectangles during each run, but the final scale is read from the configuration just once,
 * when the interactor is created.
 */
using Dravik.Engine.Scene;
using Dravik.UiKits.ManualLayouts;
using Dravik.Util.Injection;

namespace Dravik.UiKits.ReceiveRewards;

/// <summary>Binds <see cref="IReceiveRewardsUiInteractor"/>. Needs a <see cref="ReceiveRewardsUiConfiguration"/>.</summary>
public sealed class ReceiveRewardsUiInstaller : BehaviourInstaller
{
    /// <summary>Active only during a run.</summary>
    public RectTransform Pivot;
    public RectTransform BackgroundOverlay;
    public ManualHorizontalLayout ItemsParent;

    public override void Install(DiContainerBuilder builder) => builder.Bind<IReceiveRewardsUiInteractor, ReceiveRewardsUiInteractor>()
        .FromFunction(container => new(this, container.Resolve<ReceiveRewardsUiConfiguration>().ReceiveRewardFinalRewardScale))
        .LinkDisposable();
}
