/*
 * Keeps a timed trail of world positions and draws it as a strip of quads. Late update drops the
 * marks older than Seconds and adds the current position; drawing only reads that list, from the
 * newest mark back to the oldest. Enabling registers the trail with its stage's effects, and
 * disabling takes it out and empties the list, so a later start draws no line from the old place.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Drawing;

/// <summary>A ribbon behind a moving object that turns to the camera.</summary>
public sealed class TrailRenderer : Component, IEffect, ILateUpdated
{
    const float ShortestStep = 0.02f;

    readonly record struct Mark(Vector3 Place, double Time);

    readonly List<Mark> marks = [];
    Stage? stage;

    public float Seconds { get; set; } = 0.5f;

    /// <summary>Over the ribbon, from the object to the end.</summary>
    public Curve Width { get; set; } = Curve.Line(0, 0.4f, 1, 0);
    public Gradient Colors { get; set; } = Gradient.Between(Color.White, Color.White.WithAlpha(0));
    public bool IsEmitting { get; set; } = true;

    public void Clear() => marks.Clear();

    void ILateUpdated.LateUpdate()
    {
        marks.RemoveAll(mark => Clock.Time - mark.Time > Seconds);
        var place = Transform.Position;
        // A resting object adds no marks, so its ribbon shrinks away as the old ones expire.
        if (IsEmitting && (marks.Count == 0 || Vector3.Distance(marks[^1].Place, place) > ShortestStep)) marks.Add(new(place, Clock.Time));
    }

    protected override void OnEnabled() => (stage = Stage.Of(Transform)).Effects.Add(this);

    protected override void OnDisabled()
    {
        stage?.Effects.Remove(this);
        Clear();
    }

    void IEffect.Draw(Stage stage, FlatDrawing drawing)
    {
        if (marks.Count < 2) return;
        FlatVertex lastLeft = default, lastRight = default;
        for (var i = marks.Count - 1; i >= 0; i--)
        {
            var (place, time) = marks[i];
            // The direction comes from both neighbours; at either end the index is clamped and the
            // mark itself stands in for the missing one.
            var along = marks[Math.Min(i + 1, marks.Count - 1)].Place - marks[Math.Max(i - 1, 0)].Place;
            var side = Vector3.Cross(along, place - drawing.Eye);
            // Coinciding neighbours or a ribbon pointing at the eye give almost no cross product,
            // and normalizing that would spoil the vertices. The next usable mark joins up with
            // the last one drawn.
            if (side.LengthSquared() < 1e-12f) continue;
            var share = Math.Clamp((float)((Clock.Time - time) / Seconds), 0, 1);
            side = Vector3.Normalize(side) * Width.Evaluate(share) / 2;
            var color = FlatDrawing.Premultiplied(Colors.Evaluate(share));
            var (left, right) = (new FlatVertex(place - side, new(0, share), color), new FlatVertex(place + side, new(1, share), color));
            if (lastLeft != default) drawing.Add(WorldPictures.White, 0, lastLeft, lastRight, right, left);
            (lastLeft, lastRight) = (left, right);
        }
    }
}
