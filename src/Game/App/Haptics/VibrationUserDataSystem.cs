/*
 * Loads the vibration flag from the player's preferences at start and writes it back whenever it
 * is added or removed.
 */
namespace Dravik.App.Haptics;

/// <summary>Remembers whether the player wants to feel anything.</summary>
public sealed class VibrationUserDataSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    const string Key = "Rovudez.Vibration.Enabled";

    /// <summary>
    /// With nothing stored the default of 1 applies, so vibration starts enabled.
    /// </summary>
    public void Initialize() => contexts.app.isVibrationEnabled = PlayerPrefs.GetInt(Key, 1) == 1;

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.VibrationEnabled.AddedOrRemoved());

    /// <summary>
    /// Switching off removes the flag, so a filter that asked for it would drop that change and
    /// leave the old value stored.
    /// </summary>
    protected override bool Filter(AppEntity entity) => true;

    protected override void Execute(List<AppEntity> entities) => PlayerPrefs.SetInt(Key, contexts.app.isVibrationEnabled ? 1 : 0);
}
