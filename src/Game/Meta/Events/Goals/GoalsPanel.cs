using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;

namespace Dravik.Meta.Events.Goals;

/// <summary>
/// The three goals in a popup. It follows the popup by itself: the rows come in with its entrance, and what the player
/// doesn't wait for is judged when the popup ends. While goals are locked it takes no room.
/// </summary>
public sealed class GoalsPanel : Component
{
    public GoalView[] Rows;
    public Entrance Entrance;

    GameEntity? showing;
    bool isIn, isHurried;

    static Contexts Contexts => Contexts.sharedInstance;
    ModalEngineView? Popup => field ??= SceneObject.GetInParents<ModalEngineView>();

    /// <summary>Runs in every frame in which the popup is on screen.</summary>
    public void Follow()
    {
        if (Popup is not { IsClosed: false, LinkedEntity: { } popup }) return;
        if (popup != showing) Begin(popup);
        SceneObject.SetActive(Contexts.game.isGoalsUnlocked);
        if (!isIn && SceneObject.ActiveSelf && Entrance.Group.Interactable) LetRowsIn();
        isHurried |= Pointer.WentDown();
        if (!isHurried) return;
        foreach (var row in Rows) row.Hurry();
    }

    /// <summary>Under a video or another popup the rows stay with their goals.</summary>
    protected override void OnDisabled()
    {
        if (Popup is { IsClosed: true }) Release();
    }

    protected override void OnDestroyed() => Release();

    void Begin(GameEntity popup)
    {
        Release();
        (showing, isHurried) = (popup, false);
        foreach (var row in Rows) row.CanvasGroup.Alpha = 0;
        popup.OnDestroyEntity += _ => End();
    }

    void LetRowsIn()
    {
        isIn = true;
        foreach (var (row, slot) in Rows.Zip(Contexts.game.GetGoalSlots())) row.Link(Contexts, slot);
    }

    void End()
    {
        if (!IsAlive || !SceneObject.ActiveSelf) return;
        foreach (var slot in Contexts.game.GetGoalSlots()) slot.isGoalApplyProgress = true;
        if (!SceneObject.ActiveInHierarchy) Release();
    }

    void Release()
    {
        isIn = false;
        foreach (var row in Rows)
            if (row.LinkedEntity is { isEnabled: true }) row.Unlink();
    }
}
