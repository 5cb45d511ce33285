using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.End;

/// <summary>What all popups at a level's end share: a title that changes, an entrance, and one way on that is taken once.</summary>
public abstract class LevelEndPopupView : ModalUiPopup, IModalDelegate
{
    public UiLabel Title;
    public UiButton ContinueButton;

    /// <summary>A text with several titles, parted by commas; one is shown.</summary>
    protected abstract string TitlesKey { get; }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Title.LocalizeOneOf(TitlesKey);
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        Enter();
    }

    public void AddListeners() => ContinueButton.AddClickListener(Continue);
    public void RemoveListeners() => ContinueButton.RemoveClickListener(Continue);

    protected abstract void Enter();

    protected abstract void Continue(UiButtonBase button);

    /// <summary>Whoever comes back from an ad or a rating to a popup that is gone changes nothing any more.</summary>
    protected void GoOn(Action startLevel)
    {
        if (IsClosed || LinkedEntity is not { isEnabled: true, isDestroyed: false }) return;
        startLevel();
        LinkedEntity.Close();
    }
}
