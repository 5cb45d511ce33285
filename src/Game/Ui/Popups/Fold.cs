using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Ui.Popups;

/// <summary>The last parts of a column, which take no room until they are needed. Then the card grows for them.</summary>
public sealed class Fold : Component
{
    const float Duration = 0.35f;

    float share = 1;
    Sequence? motion;

    /// <summary>What the column gives to the parts.</summary>
    public LayoutElement Room;

    public VerticalLayout Column;

    float Share
    {
        get => share;
        set
        {
            // Closed, they also give up the space before them.
            Column.Padding += new Edges(0, 0, 0, (value - share) * Column.Spacing);
            share = value;
            Room.PreferredHeight = value * Rect.LocalRect.Height;
        }
    }

    public void Close()
    {
        motion?.Kill();
        Share = 0;
    }

    /// <summary>The parts fade, and the card shrinks again.</summary>
    public Sequence Shut()
    {
        motion?.Kill();
        motion = Tweens.Sequence().Unscaled().Append(Tweens.To(() => Share, value => Share = value, 0, Duration).Target(this));
        foreach (var part in SceneObject.GetAllInChildren<Entrance>()) motion.Insert(0, part.Group.FadeTo(0, Duration / 2));
        return motion;
    }

    /// <summary>Makes room and lets the parts in.</summary>
    public Sequence Open() => motion = Entrance.Play(SceneObject).Insert(0, Tweens.To(() => Share, value => Share = value, 1, Duration).Target(this));
}

public static class FoldLayout
{
    public static Box Folded(this Box box, out Fold fold)
    {
        var room = box.Add("Fold", 0, 0);
        room.Rect.Height(0).Grow();
        var parts = new Box(room, box.Surface).Column(32);
        (parts.Rect.AnchorMin, parts.Rect.AnchorMax, parts.Rect.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        parts.Rect.SizeDelta = parts.Rect.AnchoredPosition = default;
        parts.SceneObject.Add<FitContent>();
        fold = parts.SceneObject.Add<Fold>();
        (fold.Room, fold.Column) = (room.GetOrAdd<LayoutElement>(), box.SceneObject.Get<VerticalLayout>()!);
        fold.Close();
        return parts;
    }
}
