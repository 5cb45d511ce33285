/*
 * Builds a cube of 26 small blocks around a star and poses it for any moment of its break.
 * Assemble draws the random order, directions and colours once; Pose then works out everything
 * from the share alone, so shares may come in any order. RewardedBreakView drives it with a tween.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Ads;

/// <summary>A cube whose blocks leave one by one, from the top down, and set free the star in its middle. No two breaks are alike.</summary>
public sealed class BreakPuzzle : Component
{
    const string Star = "M11.1 2.1 Q12.0 0.2 12.9 2.1 L15.6 7.6 L21.7 8.5 Q23.8 8.8 22.3 10.3 L17.9 14.5 L18.9 20.5 Q19.3 22.6 17.4 21.6 L12.0 18.8 "
        + "L6.6 21.6 Q4.7 22.6 5.1 20.5 L6.1 14.5 L1.7 10.3 Q0.2 8.8 2.3 8.5 L8.4 7.6 Z";

    // Shares of the break.
    const float FirstLeaves = 0.06f, LastLeaves = 0.7f, Flight = 0.11f, StarGrows = 0.68f, StarGrown = 0.9f;
    const float FlightLength = 1.9f, Turn = 100, StarSize = 3.6f;

    static readonly Color[] colors = [Palette.Red, Palette.Yellow, Palette.Green, Palette.Orange];

    /// <summary>
    /// The order of the list is the order in which blocks leave.
    /// </summary>
    readonly List<(Transform Block, Vector3 Place, Vector3 Way)> blocks = [];
    Transform cube = null!, star = null!;

    public static Blueprint Model { get; } = new(nameof(BreakPuzzle), () => new SceneObject(nameof(BreakPuzzle)).Add<BreakPuzzle>().Assemble());

    /// <param name="share">Of the break, from 0 to 1.</param>
    public void Pose(float share)
    {
        cube.LocalRotation = Rotations.Euler(0, 25 + Turn * share, 0);
        for (var i = 0; i < blocks.Count; i++)
        {
            var (block, place, way) = blocks[i];
            // With 26 blocks the first starts at 0.06 and is gone by 0.17; the last starts at 0.7
            // and is gone by 0.81. The float divisor prevents whole-number division.
            var start = float.Lerp(FirstLeaves, LastLeaves, i / (blocks.Count - 1f));
            var gone = Between(start, start + Flight);
            // Squaring gives a slow start: halfway through its flight a block has moved 0.475 of
            // 1.9 and, by the fourth power below, still has about 94% of its size.
            block.LocalPosition = place + way * (FlightLength * gone * gone);
            block.LocalScale = new(1 - MathF.Pow(gone, 4));
            block.SceneObject.SetActive(gone < 1);
        }

        var grown = 1 - MathF.Pow(1 - Between(StarGrows, StarGrown), 3);
        star.LocalScale = new(float.Lerp(0.9f, StarSize, grown) + 0.5f * MathF.Sin(grown * MathF.PI));
        star.LocalRotation = Rotations.Euler(18, 360 * grown + 14 * MathF.Sin(share * 9), 0);

        float Between(float from, float to) => Math.Clamp((share - from) / (to - from), 0, 1);
    }

    SceneObject Assemble()
    {
        var random = RandomService.View;
        cube = new SceneObject("Cube", Transform).Transform;
        star = Transform.AddPiece(Meshes.Extrude(Star, size: 1, depth: 0.26f, bevel: 0.06f), Palette.Yellow, finish: Finishes.Lacquer).Transform;
        var firstColor = random.Int(colors.Length);
        // The centre is left out for the star; it would also have no outward direction to choose
        // below.
        var places = Enumerable.Range(0, 27).Select(i => new Vector3(i % 3, i / 9, i / 3 % 3) - Vector3.One).Where(place => place != Vector3.Zero);
        // The top layer's keys run from -1 to 0.6, the middle's from 0 to 1.6 and the bottom's
        // from 1 to 2.6. Neighbouring layers mix, but no bottom block leaves before a top one.
        foreach (var place in places.OrderBy(place => random.Float(0, 1.6f) - place.Y))
        {
            Vector3[] outwards = [place * Vector3.UnitX, place * Vector3.UnitY, place * Vector3.UnitZ];
            var way = random.Element(Array.FindAll(outwards, outward => outward != Vector3.Zero));
            // Adding 1 keeps the index from going negative at Y = -1. Each layer has one colour,
            // and the three differ.
            blocks.Add((cube.AddArrowBlock(colors[(firstColor + (int)place.Y + 1) % colors.Length], place, way), place, way));
        }
        Pose(0);
        return SceneObject;
    }
}
