using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Texts;

namespace Dravik.Ui.Widgets;

/// <summary>
/// Shows the picture that a text names, in the player's language if there is one for it ("Banner_German"), and keeps
/// what it shows if there is none at all.
/// </summary>
public sealed class UiLocalizableImage : Component, IAnyLocalizationListener
{
    AppEntity? listener;
    string key = "";

    public bool IsLocalizable { get; set; } = true;

    [Localized]
    public string LocalizeImageKey
    {
        get => key;
        set
        {
            key = value;
            Localize();
        }
    }

    public void Localize()
    {
        var app = Contexts.sharedInstance.app;
        if (!IsLocalizable || !app.hasLocalization) return;
        var name = app.localization.value[key];
        var picture = Picture.Find($"{name}_{app.language.Value}") ?? Picture.Find(name);
        if (picture != null) SceneObject.GetOrAdd<Image>().Picture = picture;
    }

    void IAnyLocalizationListener.OnAnyLocalization(AppEntity entity, Localization value) => Localize();

    protected override void OnEnabled()
    {
        listener = Contexts.sharedInstance.app.CreateListenerEntity(this);
        listener.AddAnyLocalizationListener(this);
        Localize();
    }

    protected override void OnDisabled()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
    }
}
