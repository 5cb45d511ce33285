using System.Globalization;

namespace Dravik.Tools.Levels.Shapes;

/// <summary>
/// Reads shapes drawn in plain text. "= Name" begins a shape; these lines add to it or take away, in order:
/// <code>
/// front 5            a view from the front, bottom row last. A digit is the thickness in cells, about the middle of 5;
///                    "o" takes only the first and the last of them, as legs do
/// mask a ##.##       what the letter a stands for in front views, from front to back
/// plan x3            a view from above, back row first, three layers high. Further plans go below
/// box 0 0 0 4 2 4    a corner and a size
/// cut 1 0 1 2 2 2    the same, taken away
/// ball 3 3 3 2.5     a centre and a radius
/// svg Paw 9 3        the drawing Paw.svg, 9 cells wide and 3 thick
/// mesh Duck 10       the model Duck.obj, 10 cells along its longest side
/// hollow             leaves the shell only
/// </code>
/// "//" begins a comment; "at 2 0 0" ahead of a view moves it.
/// </summary>
public sealed class SketchBook(string folder)
{
    readonly HashSet<Vector3Int> cells = [];
    readonly Dictionary<char, string> masks = [];
    readonly List<string> rows = [];
    Action<IReadOnlyList<string>>? drawing;
    Vector3Int at;
    int planTop;

    public static IReadOnlyList<Shape> Read(string text, string folder = "")
    {
        var shapes = new List<Shape>();
        SketchBook? book = null;
        string? name = null;
        var number = 0;
        foreach (var raw in text.Split('\n').Append("="))
        {
            number++;
            var line = raw.Split("//")[0].TrimEnd();
            try
            {
                if (line.StartsWith('='))
                {
                    if (book is not null) shapes.Add(new(name!, book.Finish()));
                    (book, name) = (new(folder), line[1..].Trim());
                }
                else
                {
                    if (book is null && line.Length > 0) throw new FormatException("a line ahead of the first shape");
                    book?.Add(line);
                }
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException or KeyNotFoundException)
            {
                throw new FormatException($"Line {number} ({name}): {error.Message}", error);
            }
        }
        return shapes;
    }

    void Add(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (words.FirstOrDefault())
        {
            case null: EndDrawing(); break;
            case "at": EndDrawing(); at = Cell(words, 1); break;
            case "mask": EndDrawing(); masks[words[1][0]] = words[2]; break;
            case "hollow": EndDrawing(); cells.IntersectWith([.. Shape.Shell(cells)]); break;
            case "box": EndDrawing(); cells.UnionWith(Box(words)); break;
            case "cut": EndDrawing(); cells.ExceptWith(Box(words)); break;
            case "ball": EndDrawing(); cells.UnionWith(Ball(words)); break;
            case "svg":
                EndDrawing();
                var drawing = File.ReadAllText(Path.Combine(folder, words[1] + ".svg"));
                cells.UnionWith(Outline.Cut(drawing, Number(words[2]), Number(words[3])).Select(cell => cell + at));
                break;
            case "mesh":
                EndDrawing();
                var mesh = TriangleMesh.ReadObj(Path.Combine(folder, words[1] + ".obj"));
                cells.UnionWith(Voxelizer.Cut(mesh, Number(words[2]), out _).Select(cell => cell + at));
                break;
            case "front":
                EndDrawing();
                var depth = Number(words[1]);
                this.drawing = rows => DrawFront(rows, depth);
                break;
            case "plan":
                EndDrawing();
                var height = words.Length > 1 ? Number(words[1].TrimStart('x')) : 1;
                this.drawing = rows => DrawPlan(rows, height);
                break;
            default:
                if (this.drawing is null) throw new FormatException($"'{words[0]}' is no step of a sketch");
                rows.Add(line);
                break;
        }
    }

    IReadOnlyList<Vector3Int> Finish()
    {
        EndDrawing();
        if (cells.Count == 0) return [];
        var min = cells.Aggregate(Vector3Int.Min);
        return [.. cells.Select(cell => cell - min).OrderBy(cell => cell.X).ThenBy(cell => cell.Y).ThenBy(cell => cell.Z)];
    }

    void EndDrawing()
    {
        if (drawing is null || rows.Count == 0) return;
        drawing(rows);
        rows.Clear();
        drawing = null;
    }

    void DrawFront(IReadOnlyList<string> rows, int depth)
    {
        for (var row = 0; row < rows.Count; row++)
            for (var x = 0; x < rows[row].Length; x++)
            {
                var mark = rows[row][x];
                if (mark is '.' or ' ') continue;
                var mask = mark switch
                {
                    'o' => "#".PadRight(depth - 1, '.') + "#",
                    _ when char.IsDigit(mark) => new string('#', mark - '0').PadLeft((depth + mark - '0') / 2, '.'),
                    _ => masks[mark],
                };
                for (var z = 0; z < mask.Length; z++)
                    if (mask[z] == '#') cells.Add(at + new Vector3Int(x, rows.Count - 1 - row, z));
            }
    }

    void DrawPlan(IReadOnlyList<string> rows, int height)
    {
        for (var row = 0; row < rows.Count; row++)
            for (var x = 0; x < rows[row].Length; x++)
                for (var y = 0; rows[row][x] == '#' && y < height; y++)
                    cells.Add(at + new Vector3Int(x, planTop - y, rows.Count - 1 - row));
        planTop -= height;
    }

    IEnumerable<Vector3Int> Box(string[] words)
    {
        var corner = at + Cell(words, 1);
        return Shape.Box(corner, corner + Cell(words, 4));
    }

    IEnumerable<Vector3Int> Ball(string[] words)
    {
        var numbers = words[1..].Select(word => float.Parse(word, CultureInfo.InvariantCulture)).ToArray();
        var centre = new Vector3(numbers[0], numbers[1], numbers[2]) + at;
        var reach = new Vector3(numbers[3]);
        return Shape.Box(Vector3Int.Round(centre - reach) - Vector3Int.One, Vector3Int.Round(centre + reach) + Vector3Int.One * 2)
            .Where(cell => Vector3.Distance(cell, centre) <= numbers[3]);
    }

    static Vector3Int Cell(string[] words, int first) => new(Number(words[first]), Number(words[first + 1]), Number(words[first + 2]));

    static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
}
