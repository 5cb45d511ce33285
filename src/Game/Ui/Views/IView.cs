using Dravik.Engine.Scene;

namespace Dravik.Ui.Views;

/// <summary>What stands on screen for one entity.</summary>
public interface IView
{
    string name { get; set; }
    SceneObject sceneObject { get; }
    void Link(Contexts contexts, GameEntity entity);
}
