/*
 * Plays reward runs one after another on the kit's sheet. Each call queues a run in the sequencer
 * and waits on its own request; Show then spawns the views, animates them and cleans up in every
 * outcome. Cancelling any caller's token leads to Dispose, which ends all runs.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Util.Sequencing;
using Dravik.Util.Tweening;

namespace Dravik.UiKits.ReceiveRewards;

sealed class ReceiveRewardsUiInteractor(ReceiveRewardsUiInstaller kit, float finalScale) : IReceiveRewardsUiInteractor, IDisposable
{
    /// <summary>
    /// With three rewards, the views have appeared at 1.15 seconds, flights start at 1.65, 1.75 and
    /// 1.85, the last lands at 2.35 and the overlay is gone at 2.75.
    /// </summary>
    const float DimTime = 0.4f, AppearTime = 0.75f, RestTime = 0.5f, FlightTime = 0.5f, FlightGap = 0.1f;

    readonly Sequencer sequencer = new();
    readonly List<TaskCompletionSource> requests = [];
    readonly List<(RectTransform View, ReceiveRewardPetitionData Petition)> rewards = [];
    ReceiveRewardPetitionData[] petitions = [];

    /// <summary>
    /// Copied, so later changes to the caller's list have no effect. A waiting run reads this field
    /// only when its turn comes.
    /// </summary>
    public void SetPetitions(IReadOnlyList<ReceiveRewardPetitionData> petitions) => this.petitions = [.. petitions];

    public async Task PlayReceiveRewardsAnimation(CancellationToken cancellation = default)
    {
        cancellation.ThrowIfCancellationRequested();
        var request = new TaskCompletionSource();
        requests.Add(request);
        using var registration = cancellation.Register(Dispose);
        sequencer.Play(async run =>
        {
            var showing = Show(run);
            // WhenAny waits without throwing, so a failed or cancelled show still reaches the
            // request below.
            await Task.WhenAny(showing);
            requests.Remove(request);
            request.TrySetFromTask(showing);
        });
        await request.Task;
    }

    /// <summary>Ends the run that plays and all that wait.</summary>
    public void Dispose()
    {
        // Copied and cleared before the kill, since runs that end remove their own request.
        // Waiting runs never get to settle theirs, so that happens here.
        var dropped = requests.ToArray();
        requests.Clear();
        sequencer.Kill();
        foreach (var request in dropped) request.TrySetCanceled();
    }

    async Task Show(CancellationToken cancellation)
    {
        if (petitions.Length == 0) return;
        try
        {
            foreach (var petition in petitions) Spawn(petition);
            kit.ItemsParent.Refresh();
            kit.BackgroundOverlay.SceneObject.SetAlpha(0);
            kit.Pivot.SceneObject.SetActive(true);
            await Animate().PlayAsync(cancellation);
            // Makes the task end as cancelled even if the playback returns normally.
            cancellation.ThrowIfCancellationRequested();
        }
        finally
        {
            kit.Pivot.SceneObject.Null()?.SetActive(false);
            Despawn();
        }
    }

    void Spawn(ReceiveRewardPetitionData petition)
    {
        // A petition without a view is skipped entirely, including its OnReceive.
        if (petition.Asset?.Instantiate(kit.ItemsParent.Transform) is not { } view) return;
        rewards.Add((view.Rect, petition));
        // Pose, scale and alpha are set after this callback and override what it did to them.
        petition.OnCreated?.Invoke(view);
        (view.Rect.LocalPosition, view.Rect.LocalRotation, view.Rect.LocalScale) = (default, Quaternion.Identity, default);
        view.SetAlpha(0);
    }

    void Despawn()
    {
        foreach (var (view, _) in rewards)
        {
            view.SetParent(null, keepWorldPose: false);
            view.SceneObject.Destroy();
        }
        rewards.Clear();
    }

    Sequence Animate()
    {
        var overlay = kit.BackgroundOverlay.SceneObject;
        var sequence = Tweens.Sequence().Append(overlay.FadeTo(1, DimTime)).Target(kit.Pivot);
        foreach (var (index, (view, petition)) in rewards.Index())
        {
            var flight = Tweens.Sequence()
                .Append(view.AnchorTo(view.GetAnchoredPositionFromScreenPosition(petition.TargetScreenPosition), FlightTime).Ease(Ease.InOutExpo))
                .Join(view.ScaleTo(0, FlightTime).Ease(Ease.InBack))
                .AppendCallback(petition.OnReceive);
            sequence.Insert(DimTime, view.ScaleTo(finalScale, AppearTime).Ease(Ease.InOutElastic))
                .Insert(DimTime, view.SceneObject.FadeTo(1, AppearTime))
                .Insert(DimTime + AppearTime + RestTime + FlightGap * index, flight);
        }
        return sequence.Append(overlay.FadeTo(0, DimTime));
    }
}
