using Dravik.Util.Disposing;

namespace Dravik.Util.Injection;

/// <summary>The entry of a feature: builds its container and hands out its root object. Disposing that tears the container down.</summary>
public interface IDiContext<TResult>
{
    IDisposable<TResult> Install(params IReadOnlyList<IInstaller> extraInstallers);
}

public sealed class DiContext<TResult>(params IReadOnlyList<IInstaller> installers) : IDiContext<TResult>
{
    DiContainer? latest;

    public IDisposable<TResult> Install(params IReadOnlyList<IInstaller> extraInstallers)
    {
        var container = DiContainerBuilder.BuildFromInstallers([.. installers, .. extraInstallers]);
        var root = container.DisposeIfFails(container.Resolve<TResult>);
        latest = container;
        return new CallbackDisposable<TResult>(root, _ =>
        {
            container.Dispose();
            if (latest == container) latest = null;
        });
    }

    /// <summary>The container of the last <see cref="Install"/>, while it lives.</summary>
    public DiContainer GetContainerUnsafe() =>
        latest ?? throw new AccessViolationException("Tried to get container but it was not created or already disposed");
}

/// <summary>A context on a scene object that is its own first installer. Each install builds a container of its own.</summary>
public abstract class BehaviourDiContext<TResult> : Engine.Scene.Component, IDiContext<TResult>
{
    public IDisposable<TResult> Install(params IReadOnlyList<IInstaller> extraInstallers) =>
        new DiContext<TResult>(new CallbackInstaller(InstallBindings)).Install(extraInstallers);

    protected abstract void InstallBindings(DiContainerBuilder builder);
}
