/*
 * Opens the pooled "AsyncLoading" view on the unsafe foreground canvas when an app entity gets the
 * AsyncLoading flag; the view closes itself once that flag is gone.
 */
using Dravik.Ui.Views;

namespace Dravik.Ui.Loading;

/// <summary>Covers the screen while the app waits for something outside.</summary>
public sealed class AsyncLoadingSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.AsyncLoading);

    /// <summary>
    /// A wait that ended before this system ran gets no overlay.
    /// </summary>
    protected override bool Filter(AppEntity entity) => entity.isAsyncLoading;

    protected override void Execute(List<AppEntity> entities) => contexts.game.CreateUnsafeForegroundCanvasView("AsyncLoading", isPooled: true);
}
