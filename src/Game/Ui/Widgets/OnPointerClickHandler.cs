using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Widgets;

/// <summary>Passes on clicks on its object, without a button's look or sound.</summary>
public sealed class OnPointerClickHandler : Component, IPointerClick
{
    public event Action? OnPointerClicked;

    void IPointerClick.OnPointerClick(PointerEvent e) => OnPointerClicked?.Invoke();
}
