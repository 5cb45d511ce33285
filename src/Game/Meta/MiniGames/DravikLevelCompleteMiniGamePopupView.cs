using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames;

/// <summary>A level's last popup with a game in it. It has no line of coins: those are paid as the next level starts.</summary>
public sealed class DravikLevelCompleteMiniGamePopupView : LevelEndPopupView
{
    const float GameAt = 1, ProgressAt = 0.5f, ProgressDelay = 0.2f, GameAfterProgress = 0.4f, ContinueAfterGame = 1.2f;

    public SpinPanel MiniGame;

    /// <summary>The game waits until it is done.</summary>
    public LevelEndWidget? SkinProgress;

    protected override string TitlesKey => "LevelComplete.Title";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.isHidePopupBackground = true;
        SkinProgress?.Setup(contexts);
        ContinueButton.Cue().Clear();
        MiniGame.BusyChanged = isBusy => ContinueButton.UiElement.IsEnabled = !isBusy;
        MiniGame.Setup(MiniGame.Rules.CreateAtLevelEnd());
    }

    public override void OnDestroyed(GameEntity entity)
    {
        MiniGame.Cleanup();
        base.OnDestroyed(entity);
    }

    protected override void Enter()
    {
        var entrance = Entrance.Play(SceneObject).Target(this);
        if (SkinProgress is { SceneObject.ActiveSelf: true } progress)
            entrance.InsertCallback(ProgressAt, () => progress.Show(ProgressDelay, () => ShowMiniGame(GameAfterProgress)));
        else
            ShowMiniGame(GameAt);
    }

    // A spin that is left is reported for this level, before the next one counts.
    protected override void Continue(UiButtonBase button) => LevelCompleteHelper.Continue(Contexts, button, () => GoOn(() =>
    {
        MiniGame.Cleanup();
        LevelService.Kind!.GoOnAfterComplete();
    }));

    void ShowMiniGame(float delay) =>
        Tweens.Sequence().Target(this).InsertCallback(delay, MiniGame.Show).Insert(delay + ContinueAfterGame, ContinueButton.Cue().Show());
}
