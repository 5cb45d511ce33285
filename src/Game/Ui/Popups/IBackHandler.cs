namespace Dravik.Ui.Popups;

/// <summary>A view with a way back of its own, which its back button and the back key take before they close it.</summary>
public interface IBackHandler
{
    /// <summary>False when there is nothing left to go back to: the view closes.</summary>
    bool TryGoBack();
}
