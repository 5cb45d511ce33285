/*
 * Shows the leaderboard and plays the player's climb on it. On start, Standings.Advance gives the
 * rows and has already stored the new score and rank, so the animation changes nothing but the
 * display. Setup makes the rows and remembers the player's old and new one; after a delay
 * ClimbLeaderboard scrolls up while the old row slides to the new one's place. There the two are
 * swapped. Without an old row only the scrolling happens.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Endless.Leaderboard;

/// <summary>The player's row climbs from where it stood to where it belongs now.</summary>
public sealed class EndlessLeaderboardView : Component, IAnyLeaderboardPlayerListener
{
    const float ScrollDelay = 1.5f, ScrollDuration = 2;

    public ScrollView ScrollView;
    public TextField PlayerNameInputField;

    GameEntity? listener;
    EndlessLeaderBoardItemView? oldLocalPlayer, newLocalPlayer;

    static GameContext Game => Contexts.sharedInstance.game;

    public void OnAnyLeaderboardPlayer(GameEntity entity, LeaderboardPlayerData value)
    {
        // Each change in the field comes back here through UpdateName. Written into a field being
        // edited, it would turn a blank one into the default name while the player types.
        if (!PlayerNameInputField.IsEditing) PlayerNameInputField.Text = value.Name;
        oldLocalPlayer?.NameLabel.Text = value.Name;
        newLocalPlayer?.NameLabel.Text = value.Name;
    }

    protected override void OnStarted()
    {
        listener = Game.CreateListenerEntity(this);
        // Comes before Advance, which replaces the stored player, so that this change brings the
        // name into the field.
        listener.AddAnyLeaderboardPlayerListener(this);
        PlayerNameInputField.Changed += EndlessLeaderboardService.UpdateName;
        PlayerNameInputField.Ended += EndlessLeaderboardService.UpdateName;
        Setup(Standings.Advance());
    }

    protected override void OnDestroyed() => listener?.DestroyListenerEntity(this);

    void Setup(Standings standings)
    {
        var list = Box.On(ScrollView.Content);
        foreach (var standing in standings.Rows)
        {
            // Standings are compared by reference. Old is null when there is no climb, and then
            // New alone is the player's.
            var row = list.LeaderboardRow(isOwn: standing == standings.Old || standing == standings.New);
            row.SetPlayer(standing.Player);
            row.SetRank(standing.Rank);
            if (standing == standings.Old) oldLocalPlayer = row;
            if (standing == standings.New) newLocalPlayer = row;
        }
        // Beside an old row the new one is hidden, but its place stays as a gap for the old one to
        // climb into.
        newLocalPlayer!.SetVisible(oldLocalPlayer == null);
        // The rows need their final positions before the scroll is set and the way between them is
        // measured.
        Layouts.Rebuild(ScrollView.Content);
        // 0 is the bottom of the list, and the climb runs to 1, the top.
        Scroll(0);
        Tweens.After(ScrollDelay, ClimbLeaderboard).Unscaled().Target(this);
    }

    void ClimbLeaderboard()
    {
        var climb = Tweens.Sequence().Unscaled().Target(this)
            .Append(Tweens.Run(ScrollView.NormalizedPosition.Y, 1, ScrollDuration, Scroll).Ease(Ease.InOutSine));
        if (oldLocalPlayer is not { } old || newLocalPlayer is not { } reached) return;
        // Content moves relative to its own place, so the target is the distance between the two
        // places: from -700 to -200 it is 500 up.
        climb.Join(old.Content.AnchorYTo(reached.Transform.LocalPosition.Y - old.Transform.LocalPosition.Y, ScrollDuration).Ease(Ease.InOutSine))
            .Join(old.DoRankOverTime(reached.CurrentRank, reached.Player.Score, ScrollDuration))
            .OnComplete(() =>
            {
                old.SceneObject.SetActive(false);
                reached.SetVisible(true);
                reached.Content.PunchScale(new(0.05f, 0.05f, 0), 0.4f, vibrato: 5).Unscaled();
            });
    }

    void Scroll(float share) => ScrollView.NormalizedPosition = new(0, share);
}

public sealed class EndlessLeaderBoardItemView : Component
{
    /// <summary>All that is seen of the row. It can leave its place in the list.</summary>
    public RectTransform Content;

    public UiLabel RankLabel;
    public UiLabel NameLabel;
    public UiLabel ScoreLabel;
    public UiImage Icon;

    public LeaderboardPlayerData Player { get; private set; }

    public int CurrentRank { get; private set; }

    public void SetVisible(bool isVisible) => Content.SceneObject.SetActive(isVisible);

    public void SetPlayer(LeaderboardPlayerData player)
    {
        Player = player;
        (NameLabel.Text, ScoreLabel.Text, Icon.Sprite) = (player.Name, Grouped(player.Score), player.Icon);
    }

    /// <summary>
    /// CurrentRank is kept along with the text, as the climb reads its start and its target from
    /// it.
    /// </summary>
    public void SetRank(int rank) => RankLabel.Text = Grouped(CurrentRank = rank);

    public Tween DoRankOverTime(int toRank, int toScore, float duration)
    {
        // The start is copied because SetRank overwrites CurrentRank at each step. From 500 to
        // 300, half the way then reads 400. Player keeps its old score throughout.
        var (rank, score) = (CurrentRank, Player.Score);
        return Tweens.Run(0, 1, duration, share =>
        {
            SetRank((int)double.Lerp(rank, toRank, share));
            ScoreLabel.Text = Grouped((int)double.Lerp(score, toScore, share));
        });
    }

    static string Grouped(int number) => Contexts.sharedInstance.app.localization.value.Grouped(number);
}
