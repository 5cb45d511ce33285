using Dravik.Engine.Scene;

namespace Dravik.UiKits.Fitting;

/// <summary>Keeps its object drawn over its siblings.</summary>
public sealed class KeepAsLastSibiling : Component, IUpdated
{
    public void Refresh()
    {
        if (Transform.Parent is { } parent && parent.Children[^1] != Transform) Transform.SetAsLastSibling();
    }

    void IUpdated.Update() => Refresh();
}
