using Dravik.Engine.Assets;
using Dravik.Engine.Scene;

namespace Dravik.UiKits.ReceiveRewards;

/// <param name="Asset">The reward's view, anchored at the middle of its parent.</param>
/// <param name="OnReceive">The view has arrived. This is for show and a cancelled run leaves it out, so pay the reward first.</param>
public sealed record ReceiveRewardPetitionData(Blueprint? Asset, Vector2 TargetScreenPosition, Action<SceneObject>? OnCreated, Action OnReceive);

public sealed record ReceiveRewardsUiConfiguration(float ReceiveRewardFinalRewardScale = 1);

/// <summary>Dims the screen, pops up a row of rewards and flies each to its place.</summary>
public interface IReceiveRewardsUiInteractor
{
    void SetPetitions(IReadOnlyList<ReceiveRewardPetitionData> petitions);

    /// <summary>
    /// Waits for earlier runs, then shows the petitions that are set by then. Cancelling ends the run that plays and
    /// all that wait; their tasks are cancelled.
    /// </summary>
    Task PlayReceiveRewardsAnimation(CancellationToken cancellation = default);
}

public sealed class NopReceiveRewardsUiInteractor : IReceiveRewardsUiInteractor
{
    public static NopReceiveRewardsUiInteractor Instance { get; } = new();

    public void SetPetitions(IReadOnlyList<ReceiveRewardPetitionData> petitions) { }
    public Task PlayReceiveRewardsAnimation(CancellationToken cancellation = default) => Task.CompletedTask;
}
