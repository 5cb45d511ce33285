using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>Five zones and the marker that sweeps over them. The zone in which it is stopped stays lit.</summary>
public sealed class HammerGauge : Component
{
    /// <summary>How far the marker stands from the middle at an aim of 1.</summary>
    public const float Reach = 0.34f;

    public Transform Marker;

    /// <summary>From the left.</summary>
    public MeshRenderer[] Zones;

    Color[]? colors;

    public void Begin()
    {
        Light(_ => true);
        Tweens.Kill(Marker);
        Marker.LocalScale = Vector3.Zero;
        Marker.ScaleTo(1, 0.5f).Ease(Ease.OutBounce);
    }

    public void Mark(float aim) => Marker.LocalPosition = Marker.LocalPosition with { X = aim * Reach };

    /// <param name="hitIndex">0 is the zone in the middle.</param>
    public void Stop(int hitIndex)
    {
        Light(zone => zone == hitIndex + Zones.Length / 2);
        Tweens.Complete(Marker);
        Marker.PunchScale(new(0.2f), 0.3f, vibrato: 0, elasticity: 0);
    }

    void Light(Func<int, bool> isLit)
    {
        colors ??= [.. Zones.Select(zone => zone.Color)];
        foreach (var (index, zone) in Zones.Index()) zone.Color = isLit(index) ? colors[index] : Palette.SoftInk;
    }
}
