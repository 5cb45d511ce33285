using Dravik.Engine.Scene;
using Dravik.Ui.Widgets;
using Dravik.Util.Injection;
using Dravik.Util.Showing;
using Dravik.Util.Tweening;

namespace Dravik.UiKits.ProgressBars;

/// <summary>A bar whose text counts along. A call that names the same target as the last one of its kind is ignored.</summary>
public interface IProgressBarUiInteractor : IVisible
{
    /// <summary>Counts percent.</summary>
    Task SetProgressNormalized(float progressNormalized, bool instantly, CancellationToken cancellation = default);
    Task SetProgressNormalized(float progressNormalized, float durationMultiplier, bool instantly, CancellationToken cancellation = default);

    /// <summary>Counts as in "5/10". Only <paramref name="current"/> is the target.</summary>
    Task SetProgressFromTotal(int current, int total, bool instantly, CancellationToken cancellation = default);
}

public sealed record ProgressBarUiTweenConfiguration
{
    public TweenConfiguration<float> ShowFade { get; init; } = new(1) { Duration = 0.2f };
    public TweenConfiguration<float> HideFade { get; init; } = new(0) { Duration = 0.2f };
    public float DurationPerPercentageProgress { get; init; } = 0.01f;
    public float MaxTotalDurationPerPercentageProgress { get; init; } = 0.6f;
}

/// <summary>Installed, the bar starts hidden.</summary>
public sealed class ProgressBarUiContext : BehaviourDiContext<IProgressBarUiInteractor>
{
    public RectTransform Pivot;
    public ProgressBar Bar;
    public UiLabel Text;

    public ProgressBarUiTweenConfiguration Timings { get; set; } = new();

    protected override void InstallBindings(DiContainerBuilder builder) => builder.Bind<IProgressBarUiInteractor>()
        .FromFunction(() => new ProgressBarUiInteractor(Pivot.SceneObject, Bar, Text, Timings))
        .WhenInit((_, bar) => bar.SetVisible(false, instantly: true, default).FireAndForget());
}
