namespace Dravik.Ui.Modals;

/// <summary>Wires a modal view's buttons: only while the view rests on top do they answer.</summary>
public interface IModalDelegate
{
    void AddListeners();
    void RemoveListeners();
}
