using Dravik.App.Listeners;
using Dravik.App.Rounds;
using Dravik.Engine.Tweening;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.App.MainMenu;

/// <summary>Stands over the paused game and leaves as soon as the game goes on.</summary>
public sealed class MainMenuView : ModalUiScreen, IModalDelegate, IAnyStartRoundListener, IAnyPauseRemovedListener
{
    const float Breath = 0.95f, BreathTime = 0.6f;

    public UiButton PlayButton;
    public UiImageButton SettingsButton;

    GameStateEntity listener;
    Tween breathing;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        listener = contexts.gameState.CreateListenerEntity(this);
        listener.AddAnyStartRoundListener(this);
        listener.AddAnyPauseRemovedListener(this);
        PlayButton.Transform.LocalScale = new(Breath);
        breathing = PlayButton.Transform.ScaleTo(1, BreathTime).Ease(Ease.InOutSine).Loops(-1, LoopType.Yoyo);
    }

    /// <summary>A returning player finds the first menu standing there; every other one moves in.</summary>
    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        if (Contexts.app is { isGameReady: false, isFirstSession: false }) UiScreen.Transition!.Complete();
        Contexts.app.isGameReady = true;
    }

    public void AddListeners()
    {
        PlayButton.AddClickListener(Play);
        SettingsButton.AddClickListener(OpenSettings);
    }

    public void RemoveListeners()
    {
        PlayButton.RemoveClickListener(Play);
        SettingsButton.RemoveClickListener(OpenSettings);
    }

    public void OnAnyStartRound(GameStateEntity entity) => LinkedEntity.Close();
    public void OnAnyPauseRemoved(GameStateEntity entity) => LinkedEntity.Close();

    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);
        listener.DestroyListenerEntity(this);
        breathing.Kill();
    }

    void Play(UiButtonBase button)
    {
        if (Contexts.gameState.isPause) Contexts.gameState.isPause = false;
        else Contexts.gameState.isStartRound = true;
    }

    void OpenSettings(UiButtonBase button) => Contexts.game.CreateGameScreen("SettingsScreen");
}
