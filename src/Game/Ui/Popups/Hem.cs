using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

/// <summary>
/// The lower edge of a card whose last parts come late. The card ends above them and grows down as they come, so it never
/// has a hole, and no part changes its place.
/// </summary>
public sealed class Hem : Component, ILateUpdated
{
    /// <summary>It has made room before a part can be seen well.</summary>
    const float Haste = 5;

    readonly List<Entrance> late = [];

    /// <summary>What the card is painted on.</summary>
    public UiImage Plate;

    public void Add(Entrance part) => late.Add(part);

    public void LateUpdate()
    {
        var (rest, spacing) = (0f, SceneObject.Get<VerticalLayout>()!.Spacing);
        foreach (var part in late)
            rest += (1 - Math.Min(1, Haste * part.Group.Alpha)) * (part.Rect.LocalRect.Height + spacing);
        if (Plate.Rect.OffsetMin.Y != rest) Plate.Rect.SetBottom(rest);
    }

    protected override void OnEnabled() => LateUpdate();
}

public static class HemLayout
{
    /// <summary>As <see cref="EntranceLayout.Rising"/>, for the last parts of a card: it ends above them until they come.</summary>
    public static Box RisingLate(this Box card, float at)
    {
        var part = card.Rising(at);
        (card.SceneObject.Get<Hem>() ?? Sew(card)).Add(part.SceneObject.Get<Entrance>()!);
        return part;
    }

    static Hem Sew(Box card)
    {
        var hem = card.SceneObject.Add<Hem>();
        hem.Plate = card.Layer("Plate", Shapes.Card);
        hem.Plate.Image.CatchesPointer = true;
        hem.Plate.Transform.SetAsFirstSibling();
        card.Whole.SceneObject.Get<UiPopup>()!.Popup = hem.Plate;
        return hem;
    }
}
