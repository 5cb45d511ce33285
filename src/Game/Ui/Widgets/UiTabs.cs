/*
 * Builds a strip of tabs and tracks the chosen one by its index. A click goes through Choose,
 * which sets Current and then raises Chosen; Current hands IsCurrent to the tabs, and each
 * restyles itself. The layout method makes an empty strip, and Add fills it in index order.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>A white strip of tabs, one of which is chosen. Tabs that are switched off leave their room to the others.</summary>
public sealed class UiTabs : Component
{
    public const float Height = 116;

    readonly List<UiTab> tabs = [];

    /// <summary>The player has chosen another tab.</summary>
    public event Action<int>? Chosen;

    public IReadOnlyList<UiTab> Tabs => tabs;

    /// <summary>Setting it tells nobody.</summary>
    public int Current
    {
        get;
        set
        {
            // The value isn't checked against the list: -1, for example, leaves no tab chosen. A
            // value set before its tab exists takes effect when Add reaches that index.
            field = value;
            for (var i = 0; i < tabs.Count; i++) tabs[i].IsCurrent = i == value;
        }
    }

    /// <param name="color">Of the pill behind it while it is chosen.</param>
    public UiTab Add(Color color, string? key = null, Picture? icon = null)
    {
        // The count before adding is the new tab's own index. The click handler captures it, which
        // holds because tabs are only appended here; removing or reordering them would break it.
        var index = tabs.Count;
        var tab = new Blueprint("Tab", () => UiTab.Author(color, key, icon)).Instantiate<UiTab>(Transform);
        tab.AddClickListener(_ => Choose(index));
        // Current starts at 0, so the first tab is chosen as soon as it is added, without raising
        // Chosen.
        tab.IsCurrent = index == Current;
        tabs.Add(tab);
        return tab;
    }

    public UiTab Add(Color color, string? key, string icon) => Add(color, key, Picture.Find(icon));

    void Choose(int index)
    {
        if (index == Current) return;
        // Set before the event, so that a handler reads the new index from Current.
        Current = index;
        Chosen?.Invoke(index);
    }
}

public sealed class UiTab : UiButtonBase
{
    const float Rim = 10;

    public UiImage Pill;
    public UiImage? Icon;
    public UiLabel? Label;
    public UiNotification Mark;

    public bool IsCurrent
    {
        get;
        internal set
        {
            var ink = value ? Palette.White : Palette.SoftInk;
            // An icon whose sprite doesn't take a colour keeps its own, chosen or not.
            if (Icon is { Sprite.TakesColor: true }) Icon.Color = ink;
            Label?.Tint = ink;
            Pill.SceneObject.SetActive(value);
            // The field still holds the old value here, so the pill pops from 85% to full size
            // only when the tab becomes current, not when it is set to true again. Assigning the
            // field earlier would stop the pop.
            if (value && !field && IsActiveAndEnabled)
            {
                Pill.Transform.LocalScale = new(0.85f);
                Pill.Transform.ScaleTo(1, ReleaseTime).Ease(Ease.OutBack).Unscaled();
            }
            field = value;
        }
    }

    protected override (AudioClip, float) Sound => (Theme.UiImageButton.Sound, 0);

    internal static SceneObject Author(Color color, string? key, Picture? icon)
    {
        var box = Build.Part(out UiTab tab, 0, UiTabs.Height);
        box.Rect.Grow();
        box.SceneObject.Add<HitArea>();
        tab.Pill = box.Layer("Pill", Shapes.Pill, color);
        tab.Pill.Rect.AddRectOffsets(new(Rim));
        var row = box.Sheet("Face").Centered(14, new(28, 0));
        tab.Face = row.Rect;
        // An icon alone gets 64; beside a label it gets 44.
        if (icon != null) tab.Icon = row.Picture(icon, key == null ? 64 : 44);
        if (key != null) tab.Label = row.Heading(key, 40).Fitted();
        tab.Mark = box.Badge();
        return box;
    }
}

public static class TabsLayout
{
    /// <summary>An empty strip, as wide as its column but for a margin.</summary>
    public static UiTabs Tabs(this Box box, float margin = 48)
    {
        var line = box.Row(0, new(margin, 0));
        line.Rect.Height(UiTabs.Height).Grow();
        var strip = line.Pill(UiTabs.Height, 0, default);
        strip.Rect.Grow();
        return strip.SceneObject.Add<UiTabs>();
    }
}
