using Dravik.Engine.Hosts;
using Dravik.Ui.Texts;

namespace Dravik.Ui.Widgets;

/// <summary>Shows a text of the tables in the player's language, by its key, or what code wrote.</summary>
public abstract class BaseLabel : Widget, IAnyLocalizationListener
{
    AppEntity? listener;
    Func<Localization, string>? localized;

    /// <summary>The text comes from the tables and changes with the language.</summary>
    public bool IsLocalizable => localized != null;

    [Localized(nameof(Text))]
    public string LocalizeTextKey
    {
        get;
        set
        {
            field = value;
            Localize(texts => texts[value]);
        }
    } = "";

    /// <summary>What is written here stays, whatever the language.</summary>
    public string Text
    {
        get => Shown;
        set
        {
            localized = null;
            Shown = value;
        }
    }

    protected abstract string Shown { get; set; }

    protected static string Language => App.hasLanguage ? App.language.Value : LanguageUtil.NameOf(Host.Current.Language);

    static AppContext App => Contexts.sharedInstance.app;

    /// <summary>For texts with something filled in, which follow the language too: <c>texts => texts.GameMenuLevel("3")</c>.</summary>
    public void Localize(Func<Localization, string> text)
    {
        localized = text;
        Localize();
    }

    public void Localize()
    {
        if (localized != null && App.hasLocalization) Shown = localized(App.localization.value);
    }

    void IAnyLocalizationListener.OnAnyLocalization(AppEntity entity, Localization value)
    {
        UpdateFont();
        Localize();
    }

    protected abstract void UpdateFont();

    protected override void OnEnabled()
    {
        listener = App.CreateListenerEntity(this);
        listener.AddAnyLocalizationListener(this);
        base.OnEnabled();
        Localize();
    }

    protected override void OnDisabled()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
    }
}
