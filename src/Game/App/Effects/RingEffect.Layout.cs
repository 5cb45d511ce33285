/*
 * Authors the ring effect: two ring sprites and a burst of sparks under one root, with the rings
 * and the timing handed to the RingEffect view.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.App.Effects;

static class RingEffectLayout
{
    /// <summary>
    /// Shared by both rings. The fill is fully transparent, so only the outline shows.
    /// </summary>
    static readonly Picture ring = new RoundedPicture { Radius = 124, Fill = Color.White.WithAlpha(0), Outline = 14 };

    [Blueprint("RingEffect")]
    static SceneObject Rings()
    {
        var root = new SceneObject("RingEffect");
        var view = root.Add<RingEffect>();
        // Has to outlast the sparks below, which live for up to 0.7 s, or they would be cut off.
        view.Duration = 0.9f;
        view.First = new(root.Transform.AddSprite(ring, 1, order: 1).Facing(), 0.2f, 1.6f, 0.45f);
        view.Second = new(root.Transform.AddSprite(ring, 1, order: 1).Facing(), 0.2f, 1.1f, 0.45f, Delay: 0.12f);
        var sparks = new SceneObject("Sparks", root.Transform).Add<ParticleEmitter>();
        sparks.Picture = new RoundedPicture { Radius = 16 };
        sparks.Colors = [Palette.Yellow, Color.White];
        (sparks.Burst, sparks.Spread, sparks.Drag) = (30, 180, 0.95f);
        (sparks.Speed, sparks.Life, sparks.Size) = (new(2, 5), new(0.3f, 0.7f), new(0.05f, 0.11f));
        return root;
    }
}
