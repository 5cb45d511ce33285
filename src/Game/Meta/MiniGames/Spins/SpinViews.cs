using Dravik.Engine.Scene;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Spins;

/// <summary>A wheel or a slot machine among the blocks.</summary>
public sealed class LevelSpinView : LevelMiniGameView
{
    public SpinModel Model;

    public string Popup { get; set; } = "";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Model.Link(entity);
    }

    protected override void StartMiniGame() => LinkedEntity.OpenMiniGamePopup(Popup);
}

/// <summary>A wheel or a slot machine behind a level's last popup. It shows up once that has a seat for it.</summary>
public sealed class UiSpinView : EngineView, IUpdated, IMiniGameSeatListener
{
    const float PopDuration = 0.5f;

    public SpinModel Model;
    public MiniGameStage Stage;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Transform.LocalScale = Vector3.Zero;
        entity.AddMiniGameSeatListener(this);
        Model.Link(entity);
        Stage.ShowBackdrop();
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Stage.Leave();
        base.OnDestroyed(entity);
    }

    public void Update()
    {
        if (LinkedEntity is { hasMiniGameSeat: true, miniGameSeat.Value: { SceneObject: { IsAlive: true, ActiveInHierarchy: true } } seat }) Stage.SeatIn(seat);
    }

    public void OnMiniGameSeat(GameEntity entity, RectTransform value) => Stage.Enter(PopDuration);
}

/// <summary>The buttons and the prize of the game that has come out of the level. Its end releases the level.</summary>
public sealed class SpinPopUpView : ModalUiPopup, IModalDelegate
{
    public SpinPanel Panel;
    public UiButton ContinueButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.isHidePopupBackground = true;
        if (Panel.Rules.InLevel is { } miniGame) Panel.Setup(miniGame);
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Panel.Show();
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Panel.Cleanup();
        base.OnDestroyed(entity);
    }

    public void AddListeners() => ContinueButton.AddClickListener(Continue);

    public void RemoveListeners() => ContinueButton.RemoveClickListener(Continue);

    void Continue(UiButtonBase button)
    {
        if (!Panel.IsBusy) LinkedEntity.Close();
    }
}
