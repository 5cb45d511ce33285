/*
 * Makes a row of glowing bulbs and lets a wave of brightness run along it. AddLights builds the
 * bulbs and hands their glows to the component in the order of the places given, which is the
 * order the wave follows.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames;

/// <summary>A chain of bulbs along which the light runs, the faster the more there is to hope for.</summary>
public sealed class FairLights : Component, IUpdated
{
    const float CalmSpeed = 2.5f, ExcitedSpeed = 11;

    public SpriteRenderer[] Glows;

    float time;

    public bool IsExcited { get; set; }

    public void Update()
    {
        // Wrapping at a full turn keeps the number small without a jump, since the sine repeats
        // there.
        time = (time + Clock.DeltaTime * (IsExcited ? ExcitedSpeed : CalmSpeed)) % MathF.Tau;
        // Each bulb lags a quarter turn behind the one before, so every fourth shines alike; alpha
        // swings between 0.1 and 1.
        for (var i = 0; i < Glows.Length; i++) Glows[i].Color = Glows[i].Color.WithAlpha(0.55f + 0.45f * MathF.Sin(time - i * MathF.PI / 2));
    }
}

static class FairLightsLayout
{
    public static FairLights AddLights(this Transform model, float size, IEnumerable<Vector3> places)
    {
        var chain = model.AddGroup("Lights");
        var lights = chain.SceneObject.Add<FairLights>();
        lights.Glows = [.. places.Select(Bulb)];
        return lights;

        SpriteRenderer Bulb(Vector3 at)
        {
            chain.AddPiece(Meshes.Sphere(), Palette.Yellow.Pale(), at, scale: new(size));
            return chain.AddSprite(Shapes.Glow, size * 2.6f, at - Vector3.UnitZ * size * 0.6f);
        }
    }
}
