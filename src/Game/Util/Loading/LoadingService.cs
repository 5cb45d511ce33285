using Dravik.Util.Delegates;
using Dravik.Util.Sequencing;

namespace Dravik.Util.Loading;

/// <summary>Knows how the loading screen comes and goes. Its episodes never overlap.</summary>
public sealed class LoadingService
{
    readonly Sequencer sequencer = new();
    readonly List<TaskAnimationEvent> beforeLoad = [], afterLoad = [];

    public bool IsLoading => sequencer.IsRunning;

    public void AddBeforeLoading(TaskAnimationEvent show) => beforeLoad.Add(show);
    public void AddAfterLoading(TaskAnimationEvent hide) => afterLoad.Add(hide);

    public ILoadingContext New() => new LoadingContext(sequencer, beforeLoad, afterLoad);
}
