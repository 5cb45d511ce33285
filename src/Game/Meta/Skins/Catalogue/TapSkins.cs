using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Meta.Skins.Catalogue;

static class TapSkins
{
    public static IReadOnlyList<TapSkinData> All =>
    [
        new() { Id = "Tap.Default", Effect = new("Dots", Dots), Icon = Picture.Find("Pointer")!, UnlockType = SkinUnlockType.Money, UnlockedByDefault = true },
    ];

    static SceneObject Dots()
    {
        var dots = new SceneObject("Dots").Add<ParticleEmitter>();
        dots.Picture = new RoundedPicture { Radius = 16 };
        dots.PlaysAtStart = dots.InWorldSpace = false;
        (dots.Burst, dots.Spread, dots.Drag) = (12, 180, 0.97f);
        (dots.Speed, dots.Life, dots.Size) = (new(0.5f, 1.2f), new(0.25f, 0.5f), new(0.03f, 0.07f));
        dots.SceneObject.Add<TapEffect>().ParticleSystem = dots;
        return dots.SceneObject;
    }
}
