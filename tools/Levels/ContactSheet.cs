/*
 * Draws a grid of numbered tiles, one for each set of cells, using a fixed turn and no
 * perspective. Draw paints the background and moves the canvas to each tile in turn, so DrawShape
 * can work as if its tile began at 0, 0. DrawShape fits the turned cells into the tile and paints
 * their visible faces from back to front, with At choosing the colour by height and Shade the
 * light.
 */
using System.Globalization;
using Dravik.Engine.Text;
using SkiaSharp;

namespace Dravik.Tools.Levels;

/// <summary>Many levels in one picture, each as the camera shows it first, coloured by height.</summary>
public static class ContactSheet
{
    const int Tile = 200;
    const float Yaw = 30;
    const float Pitch = -26;

    static readonly SKColor[] colors = [.. new[] { "#FF7A6B", "#FFC43C", "#58C4A0", "#4F9DF5", "#9478F0" }.Select(SKColor.Parse)];
    static readonly SKColor ink = SKColor.Parse("#3A365C");

    public static SKImage Draw(IReadOnlyList<IReadOnlyCollection<Vector3Int>> levels, int columns)
    {
        // Rounds up so that a partly filled last row gets its space: 25 levels in 10 columns give
        // 34 / 10 = 3 rows.
        var rows = (levels.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo(columns * Tile, rows * Tile));
        var canvas = surface.Canvas;
        using (var back = new SKPaint())
        {
            back.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, rows * Tile),
                [SKColor.Parse("#E9EFFF"), SKColor.Parse("#FFE9E2")], SKShaderTileMode.Clamp);
            canvas.DrawPaint(back);
        }
        using var letters = InterFont.File("Medium");
        using var typeface = SKTypeface.FromData(letters);
        using var font = new SKFont(typeface, 15);
        using var ink = new SKPaint { Color = ContactSheet.ink, IsAntialias = true };
        for (var i = 0; i < levels.Count; i++)
        {
            canvas.Save();
            // With 10 columns, index 12 lands at x 400, y 200. Restore undoes the shift, without
            // which the offsets would add up.
            canvas.Translate(i % columns * Tile, i / columns * Tile);
            DrawShape(canvas, levels[i]);
            canvas.DrawText((i + 1).ToString(CultureInfo.InvariantCulture), 10, 22, SKTextAlign.Left, font, ink);
            canvas.Restore();
        }
        return surface.Snapshot();
    }

    /// <summary>
    /// Needs at least one cell, because Max throws on an empty collection.
    /// </summary>
    static void DrawShape(SKCanvas canvas, IReadOnlyCollection<Vector3Int> cells)
    {
        var all = cells.ToHashSet();
        var turn = Rotations.Euler(Pitch, 0, 0) * Rotations.Euler(0, Yaw, 0);
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var cell in all)
        {
            var seen = turn.Rotate(cell);
            (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
        }
        // The bounds run between cell centres, so 1.6 cells are added for the cubes' own extent
        // and a margin. The cap of 40 pixels a cell keeps small shapes from filling the tile: a
        // single cell would otherwise get 172 / 1.6 = 107.5.
        var scale = Math.Min(Tile * 0.86f / (Math.Max(max.X - min.X, max.Y - min.Y) + 1.6f), Tile / 5f);
        var middle = (min + max) / 2;
        var top = cells.Max(cell => cell.Y);

        using var paint = new SKPaint { IsAntialias = true };
        using var face = new SKPathBuilder();
        // There is no depth buffer: the cells with the greatest turned Z are farthest away and go
        // first, so nearer ones cover them.
        foreach (var cell in all.OrderByDescending(cell => turn.Rotate(cell).Z))
        {
            // A flat shape at height 0 takes the middle colour, which also avoids dividing by
            // zero.
            var color = At(top == 0 ? 0.5f : cell.Y / (float)top);
            foreach (var direction in BlockService.Directions)
            {
                // Skips faces covered by a neighbour and those turned away from the viewer.
                if (all.Contains(cell + direction) || turn.Rotate(direction).Z >= 0) continue;
                // Shifting the components of an axis gives another axis at a right angle: (0, 1,
                // 0) becomes (1, 0, 0). The cross product then supplies the third.
                var across = new Vector3(direction.Y, direction.Z, direction.X);
                var along = Vector3.Cross(direction, across);
                var corners = new (float A, float B)[] { (-1, -1), (1, -1), (1, 1), (-1, 1) }
                    .Select(corner => Project((Vector3)cell + ((Vector3)direction + across * corner.A + along * corner.B) * 0.485f))
                    .ToArray();
                // What stands around a face takes light from it.
                var dark = BlockService.GetPerpendicularAxes(direction).Count(side => all.Contains(cell + direction + side));
                paint.Color = Shade(color, (direction.Y > 0 ? 1.08f : direction.Z != 0 ? 0.88f : 0.72f) * (1 - dark * 0.08f));
                face.AddPoly(corners);
                // Detach hands over the path and empties the builder, so one builder serves all
                // faces.
                using var path = face.Detach();
                canvas.DrawPath(path, paint);
            }
        }

        SKPoint Project(Vector3 point)
        {
            var seen = turn.Rotate(point) - middle;
            // Y is subtracted because the canvas counts downwards.
            return new(Tile / 2f + seen.X * scale, Tile * 0.52f - seen.Y * scale);
        }
    }

    static SKColor At(float height)
    {
        var place = Math.Clamp(height, 0, 1) * (colors.Length - 1);
        // Height 0.4 gives place 1.6, so 60% of the way from colour 1 to colour 2. The limit keeps
        // index + 1 in range at height 1, where t becomes 1.
        var index = Math.Min((int)place, colors.Length - 2);
        var (a, b, t) = (colors[index], colors[index + 1], place - index);
        return new(Mix(a.Red, b.Red), Mix(a.Green, b.Green), Mix(a.Blue, b.Blue));

        byte Mix(byte from, byte to) => (byte)(from + (to - from) * t);
    }

    /// <summary>
    /// Light can exceed 1, so channels are capped at 255 before the cast to byte.
    /// </summary>
    static SKColor Shade(SKColor color, float light) =>
        new((byte)Math.Min(255, color.Red * light), (byte)Math.Min(255, color.Green * light), (byte)Math.Min(255, color.Blue * light));
}
