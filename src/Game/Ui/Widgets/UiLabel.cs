using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>A text of the interface, in the theme's type.</summary>
public sealed class UiLabel : BaseLabel
{
    string? initialFont;

    public TextLabel Label => field ??= SceneObject.GetOrAdd<TextLabel>();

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
        get;
        set
        {
            field = value;
            if (IsActiveAndEnabled) UpdateState();
        }
    }

    public Color Color { get => Label.Color; set => Label.Color = value; }

    protected override string Shown { get => Label.Text; set => Label.Text = value; }

    /// <summary>Shows one of the choices of a text, which are parted by commas.</summary>
    public void LocalizeOneOf(string key)
    {
        var choice = RandomService.View.Int();
        Localize(texts => texts.PartOf(key, choice));
    }

    /// <summary>The language's own font comes first, also for a label that wears no theme.</summary>
    public string? GetFont(string? font)
    {
        for (var i = 0; i < Theme.FontOverwrite.Count; i++)
            if (Theme.FontOverwrite[i].Language == Language) return Theme.FontOverwrite[i].Font;
        return UiElement.IsThemeable ? font : initialFont;
    }

    public override void UpdateState()
    {
        UpdateFont();
        if (!UiElement.IsThemeable) return;
        var type = Theme.StyleOf(Style);
        (Label.Color, Label.Weight, Label.FontSize) = (Tint ?? type.Color, type.Weight, Size ?? type.MaxSize);
    }

    protected override void UpdateFont() => Label.Font = GetFont(Theme.StyleOf(Style).Font);

    protected override void OnCreated() => initialFont = Label.Font;
}
