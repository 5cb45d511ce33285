/*
 * Swaps the sprite of the image on its object when the language changes. Creation registers a
 * listener and then applies the current language itself; the listener is removed only on
 * destruction, not when the object is switched off.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Ui.Widgets;

public sealed record SpriteOverwrite(string Language, Picture Sprite);

/// <summary>Gives the image on its object the picture of the player's language, or else the first one.</summary>
public sealed class UiLocalizedImage : Component, IAnyLanguageListener
{
    AppEntity listener;

    public SpriteOverwrite[] SpriteOverwrites;

    /// <summary>
    /// The first entry with exactly this language wins. Without a match entry 0 is used, so the
    /// array needs at least one.
    /// </summary>
    public void OnAnyLanguage(AppEntity entity, string value) =>
        SceneObject.GetOrAdd<UiImage>().Sprite = (Array.Find(SpriteOverwrites, entry => entry.Language == value) ?? SpriteOverwrites[0]).Sprite;

    protected override void OnCreated()
    {
        var app = Contexts.sharedInstance.app;
        listener = app.CreateListenerEntity(this);
        listener.AddAnyLanguageListener(this);
        OnAnyLanguage(app.languageEntity!, app.language.Value);
    }

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);
}
