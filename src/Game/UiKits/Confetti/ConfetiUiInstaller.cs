using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.UiKits.Facades;
using Dravik.Util.Injection;

namespace Dravik.UiKits.Confetti;

/// <summary>Binds <see cref="IConfetiUiInteractor"/>. Needs an <see cref="ICameraFacade"/>.</summary>
public sealed class ConfetiUiInstaller : BehaviourInstaller
{
    /// <summary>Carries the particles. It is anchored at its parent's pivot.</summary>
    public RectTransform Pivot;
    public ParticleEmitter Particles;

    public override void Install(DiContainerBuilder builder) =>
        builder.Bind<IConfetiUiInteractor>().FromFunction(container => new ConfetiUiInteractor(Pivot, Particles, container.Resolve<ICameraFacade>()));
}

/// <summary>A burst of paper at a chosen spot.</summary>
public interface IConfetiUiInteractor
{
    void ResetPosition();

    /// <summary>Over a point of the world's plane z = 0.</summary>
    void SetWorldPosition(Vector2 worldPosition);
    void Play();
    void ResetPositionAndPlay();
}

sealed class ConfetiUiInteractor(RectTransform pivot, ParticleEmitter particles, ICameraFacade camera) : IConfetiUiInteractor
{
    public void ResetPosition() => pivot.AnchoredPosition = default;

    public void SetWorldPosition(Vector2 worldPosition) =>
        pivot.AnchoredPosition = pivot.GetAnchoredPositionFromScreenPosition(camera.WorldToScreenPoint(new(worldPosition, 0)));

    public void Play() => particles.Play();

    public void ResetPositionAndPlay()
    {
        ResetPosition();
        Play();
    }
}

public sealed class NopConfetiUiInteractor : IConfetiUiInteractor
{
    public static NopConfetiUiInteractor Instance { get; } = new();

    public void ResetPosition() { }
    public void SetWorldPosition(Vector2 worldPosition) { }
    public void Play() { }
    public void ResetPositionAndPlay() { }
}
