using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Ui.Popups;

/// <summary>
/// A part of a popup that waits out of sight until its turn comes. It takes no input before.
/// <code>
/// view.Title = popup.Rising(at: 0.4f).Title();
/// view.Prize = popup.Picture("Trophy").Popping(at: 1);
/// </code>
/// </summary>
public sealed class Entrance : Component
{
    const float Duration = 0.5f, PopDuration = 0.25f, Depth = 50;

    public CanvasGroup Group;

    /// <summary>The column in which the part rises. Without one it pops up where it stands.</summary>
    public VerticalLayout? Shaft;

    /// <summary>Seconds after the start.</summary>
    public float At { get; set; }

    float Sunk { get => Shaft!.Padding.Top; set => Shaft!.Padding = new(0, 0, value, -value); }

    /// <summary>Hides all parts below an object.</summary>
    public static void Hide(SceneObject parts)
    {
        foreach (var part in parts.GetAllInChildren<Entrance>(includeInactive: true)) part.Hide();
    }

    /// <summary>
    /// Lets the parts below an object in, each when its time comes; those in a fold wait until that opens. Further steps
    /// can join the sequence.
    /// </summary>
    public static Sequence Play(SceneObject parts)
    {
        var sequence = Tweens.Sequence().Unscaled();
        foreach (var part in parts.GetAllInChildren<Entrance>(includeInactive: true))
            if (part.SceneObject.GetInParents<Fold>() is not { } fold || fold.SceneObject == parts) sequence.Insert(part.At, part.Enter());
        return sequence;
    }

    void Hide()
    {
        (Group.Alpha, Group.Interactable) = (0, false);
        if (Shaft != null) Sunk = Depth;
    }

    Tween Enter() => Tweens.Sequence()
        .AppendCallback(() => Group.Interactable = true)
        .Append(Group.FadeTo(1, Shaft == null ? PopDuration : Duration))
        .Join(Shaft == null
            ? Transform.PunchScale(new(0.1f, 0.1f, 0), Duration, vibrato: 7)
            : Tweens.To(() => Sunk, value => Sunk = value, 0, Duration).Target(this));
}

public static class EntranceLayout
{
    /// <summary>The place for a part that comes up from a little below.</summary>
    public static Box Rising(this Box box, float at)
    {
        var shaft = box.Column(0);
        Enter(shaft.SceneObject, at).Shaft = shaft.SceneObject.Get<VerticalLayout>();
        return shaft;
    }

    /// <summary>The part appears with a bounce.</summary>
    public static T Popping<T>(this T part, float at) where T : Component
    {
        Enter(part.SceneObject, at);
        return part;
    }

    static Entrance Enter(SceneObject part, float at)
    {
        var entrance = part.Add<Entrance>();
        (entrance.Group, entrance.At) = (part.GetOrAdd<CanvasGroup>(), at);
        return entrance;
    }
}
