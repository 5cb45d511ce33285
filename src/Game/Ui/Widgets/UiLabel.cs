using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>
/// A text in the theme's type. It shows a text of the tables in the player's language, by its key, or what code wrote.
/// </summary>
public sealed class UiLabel : Widget, IAnyLocalizationListener
{
    TextLabel? label;
    AppEntity? listener;
    UiLabelStyle style;
    string key = "";
    Func<Localization, string>? localized;

    public TextLabel Label => label ??= SceneObject.GetOrAdd<TextLabel>();

    /// <summary>The text comes from the tables and changes with the language.</summary>
    public bool IsLocalizable => localized != null;

    /// <summary>Replaces the largest size that the style gives.</summary>
    public float? Size { get; set; }

    /// <summary>Replaces the colour that the style gives.</summary>
    public Color? Tint
    {
        get;
        set
        {
            field = value;
            if (IsActiveAndEnabled) UpdateState();
        }
    }

    public UiLabelStyle Style
    {
        get => style;
        set
        {
            style = value;
            if (IsActiveAndEnabled) UpdateState();
        }
    }

    public string LocalizeTextKey
    {
        get => key;
        set
        {
            key = value;
            Localize(texts => texts[value]);
        }
    }

    /// <summary>What is written here stays, whatever the language.</summary>
    public string Text
    {
        get => Label.Text;
        set
        {
            localized = null;
            Label.Text = value;
        }
    }

    public Color Color { get => Label.Color; set => Label.Color = value; }

    /// <summary>For texts with something filled in, which follow the language too: <c>texts => texts.GameMenuLevel("3")</c>.</summary>
    public void Localize(Func<Localization, string> text)
    {
        localized = text;
        Localize();
    }

    /// <summary>Shows one of the choices of a text, which are parted by commas.</summary>
    public void LocalizeOneOf(string key)
    {
        var choice = RandomService.View.Int();
        Localize(texts => texts[key].Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is { Length: > 0 } all ? all[choice % all.Length] : "");
    }

    void Localize()
    {
        var app = Contexts.sharedInstance.app;
        if (localized != null && app.hasLocalization) Label.Text = localized(app.localization.value);
    }

    public override void UpdateState()
    {
        if (!UiElement.IsThemeable) return;
        var type = Theme.StyleOf(style);
        (Label.Color, Label.Weight, Label.FontSize) = (Tint ?? type.Color, type.Weight, Size ?? type.MaxSize);
    }

    void IAnyLocalizationListener.OnAnyLocalization(AppEntity entity, Localization value) => Localize();

    protected override void OnEnabled()
    {
        listener = Contexts.sharedInstance.app.CreateListenerEntity(this);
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
