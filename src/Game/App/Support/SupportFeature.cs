/*
 * Adds a button to the settings that opens the help desk. The feature only instantiates the
 * button, whose clicks go on to SupportService, the owner of the screen.
 */
using Dravik.App.Features;
using Dravik.Engine.Scene;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.App.Support;

/// <summary>Puts the way to the help into the settings.</summary>
public sealed class SupportFeature : IFeature
{
    public Task? Load(Contexts contexts) => null;

    public void AddSystems(Contexts contexts, Feature appSystems) { }

    public IFeatureSettingsView InstantiateSettingsSection(Transform parent) => Assets.Instantiate<OpenSupportServiceButton>("SupportButton", parent);

    public void OnDestroySettingsSection() { }
}

public sealed class OpenSupportServiceButton : Component, IFeatureSettingsView
{
    public UiButtonBase Button;

    public void Init(Contexts contexts) => Button.AddClickListener(Open);

    public void Deinit() => Button.RemoveClickListener(Open);

    /// <summary>
    /// Show lasts until the screen stands or fails, so the click starts it and doesn't wait.
    /// </summary>
    static void Open(UiButtonBase button) => SupportService.Instance.Show().FireAndForget();
}
