using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Race.Views;

/// <summary>All five on one track, there while a race runs or its result is due. A click opens the standings.</summary>
public sealed class DailyRaceBarView : Component, IUpdated, IAnyDailyRaceNeedUpdateListener
{
    const float FadeTime = 0.5f, MoveTime = 0.5f;

    public CanvasGroup CanvasGroup;
    public UiButtonBase Button;
    public UiLabel RewardLabel;
    public UiImage PlayerImage;

    /// <summary>They are handed out by place, and follow no one rival.</summary>
    public UiImage[] OtherPlayerImages;

    GameEntity? listener;
    bool isShown;
    Tween? fade, run;

    /// <summary>From the start to the goal.</summary>
    public float BarLength { get; set; }

    /// <summary>What each place adds, so that those with the same count can be told apart.</summary>
    public float RankOffset { get; set; }

    static GameContext Game => Contexts.sharedInstance.game;

    static bool IsDue => DailyRaceService.Status is DailyRaceStatus.Activated or DailyRaceStatus.RewardReady;

    public void Update()
    {
        if (isShown == IsDue) return;
        isShown = Button.IsInteractable = CanvasGroup.BlocksRaycasts = IsDue;
        fade?.Kill();
        fade = CanvasGroup.FadeTo(isShown ? 1 : 0, FadeTime);
        UpdateRank();
    }

    public void OnAnyDailyRaceNeedUpdate(GameEntity entity) => UpdateRank();

    protected override void OnCreated() => Button.AddClickListener(_ => Game.CreateGamePopup(DailyRaceService.DetailPopup));

    protected override void OnEnabled()
    {
        listener = Game.CreateListenerEntity(this);
        listener.AddAnyDailyRaceNeedUpdateListener(this);
        fade?.Kill();
        isShown = Button.IsInteractable = CanvasGroup.BlocksRaycasts = IsDue;
        CanvasGroup.Alpha = isShown ? 1 : 0;
        UpdateRank();
    }

    protected override void OnDisabled()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
    }

    /// <summary>The better place lies on top, and the player over all.</summary>
    void UpdateRank()
    {
        if (!IsDue) return;
        RewardLabel.Text = RaceLooks.Prize(DailyRaceService.GetRewards()[0]);
        run?.Kill();
        var (moves, goal, rivals) = (Tweens.Sequence().Target(this), DailyRaceService.GetGoalLevels(), 0);
        foreach (var racer in Racers.Standings.AsEnumerable().Reverse())
        {
            var (rank, marker) = (racer.dailyRaceRank.Value, racer.isDailyRaceSelf ? PlayerImage : OtherPlayerImages[rivals++]);
            var way = BarLength * Math.Min(racer.dailyRaceMilestone.Value, goal) / goal;
            moves.Insert(0, marker.Rect.AnchorXTo(way + RankOffset * (Racers.Count - 1 - rank), MoveTime));
            marker.Sprite = RaceLooks.Medal(rank);
            marker.Transform.SetAsLastSibling();
        }
        PlayerImage.Transform.SetAsLastSibling();
        run = moves;
    }
}
