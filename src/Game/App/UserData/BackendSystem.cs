using Dravik.Engine.Storage;
using Dravik.Engine.Timing;
using Dravik.Ui.Views;

namespace Dravik.App.UserData;

/// <summary>Tells the player when progress can't be saved any more, once for each time that it begins.</summary>
public sealed class BackendSystem(Contexts contexts) : IExecuteSystem
{
    const double Patience = 5;

    double savedLast;
    bool isTold;

    public void Execute()
    {
        if (!PlayerPrefs.IsFailing) (savedLast, isTold) = (Clock.UnscaledTime, false);
        if (isTold || Clock.UnscaledTime - savedLast < Patience || !contexts.app.isGameReady) return;
        isTold = true;
        var texts = contexts.app.localization.value;
        var cause = texts.CauseOf(PreferenceStore.Current.Fault!);
        contexts.game.CreateAppPopup("GenericPopup").AddGenericPopupData(
            new(texts.SaveFailedTitle, texts.SaveFailedDescription(cause), texts.SaveFailedOkButton, null));
    }
}
