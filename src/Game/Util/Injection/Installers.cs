using Dravik.Engine.Scene;

namespace Dravik.Util.Injection;

/// <summary>Adds the bindings of one feature.</summary>
public interface IInstaller
{
    void Install(DiContainerBuilder builder);
}

public sealed class CallbackInstaller(Action<DiContainerBuilder> callback) : IInstaller
{
    public void Install(DiContainerBuilder builder) => callback(builder);
}

/// <summary>Hands one type of an existing container on to a new one, which asks for it when it first needs it.</summary>
public sealed class DiResolveInstallerInstaller<T>(IDiResolveContainer container) : IInstaller
{
    public void Install(DiContainerBuilder builder) => builder.Bind<T>().FromContainer(container);
}

/// <summary>An installer on a scene object, whose fields are authored.</summary>
public abstract class BehaviourInstaller : Component, IInstaller
{
    public abstract void Install(DiContainerBuilder builder);
}
