/*
 * Queues a popup about the lost progress once the game is ready, if the preference store reports
 * that all was lost.
 */
using Dravik.App.Platform;
using Dravik.Engine.Storage;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.App.UserData;

/// <summary>Tells the player who begins anew because all of the progress was damaged.</summary>
public sealed class LostProgressSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.GameReady);

    /// <summary>
    /// The flag is checked again because the collector only notes that it was set, and it may be
    /// gone by now.
    /// </summary>
    protected override bool Filter(AppEntity entity) => entity.isGameReady && PreferenceStore.Current.HasLostAll;

    /// <summary>
    /// Open runs when the queue calls it, so the texts are read in the language of that moment.
    /// </summary>
    protected override void Execute(List<AppEntity> entities) => PopupQueue.Add(nameof(LostProgressSystem), Open, overScreens: true);

    GameEntity Open()
    {
        var (texts, popup) = (contexts.app.localization.value, contexts.game.CreateAppPopup("GenericPopup"));
        popup.AddGenericPopupData(new(texts.ProgressLostTitle, texts.ProgressLostText(DataFolder.Path!), texts.ProgressLostOk, null));
        return popup;
    }
}
