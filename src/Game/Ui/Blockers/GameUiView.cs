/*
 * Switches a scene object on or off by whether the sets of blockers are empty. Link subscribes,
 * Unlink unsubscribes, and each event leads to UpdateVisible, which asks the virtual IsVisible
 * afresh. The derived view listens to a second set, and either event checks both.
 */
using Dravik.Ui.Views;

namespace Dravik.Ui.Blockers;

/// <summary>A part of the game's interface: gone while anybody blocks it.</summary>
public class GameUiView : EngineView, IAnyGameUiBlockersListener
{
    public virtual bool IsVisible => Contexts.game.gameUiBlockers.Value.Count == 0;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyGameUiBlockersListener(this);
        // Listeners hear only of later changes, so blockers that are already there are applied
        // here. IsVisible is virtual, so this covers the derived view's second set too.
        UpdateVisible();
    }

    public override void Unlink()
    {
        // Comes before base.Unlink, while LinkedEntity is still the entity that was subscribed to.
        LinkedEntity?.RemoveAnyGameUiBlockersListener(this);
        base.Unlink();
    }

    public virtual void UpdateVisible() => SceneObject.SetActive(IsVisible);

    public void OnAnyGameUiBlockers(GameEntity entity, HashSet<object> value) => UpdateVisible();
}

/// <summary>A part of the main track's interface, which other ways to play hide on its own.</summary>
public class DefaultGameUiView : GameUiView, IAnyDefaultGameUiBlockersListener
{
    public override bool IsVisible => base.IsVisible && Contexts.game.defaultGameUiBlockers.Value.Count == 0;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyDefaultGameUiBlockersListener(this);
    }

    public override void Unlink()
    {
        LinkedEntity?.RemoveAnyDefaultGameUiBlockersListener(this);
        base.Unlink();
    }

    public void OnAnyDefaultGameUiBlockers(GameEntity entity, HashSet<object> value) => UpdateVisible();
}
