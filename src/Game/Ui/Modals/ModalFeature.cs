namespace Dravik.Ui.Modals;

/// <summary>
/// Keeps the open screens and popups of each category in a stack: the newest is shown, the one below it suspended
/// until it is on top again.
/// </summary>
public sealed class ModalFeature : Feature
{
    public ModalFeature(Contexts contexts, params ModalCategory[] categories)
    {
        contexts.game.SetModalCategories(categories);
        Add(new RemoveModalWhenDestroyedSystem(contexts));
        Add(new InitializeModalHistorySystem(contexts));
        Add(new AddModalToHistorySystem(contexts));
        Add(new RemoveModalFromHistorySystem(contexts));
        Add(new TrackTopModalSystem(contexts));
        Add(new RemoveModalSystem(contexts));
        Add(new AddModalSystem(contexts));
    }
}
