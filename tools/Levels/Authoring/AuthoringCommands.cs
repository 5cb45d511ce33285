/*
 * Makes one level outside the plans, from a mesh or a box, and writes it to the file the caller
 * names. Both entry points let Read turn the settings into a configured level, fill that level's
 * blocks, then pass it to Keep, which writes it only if the check finds no fault and returns the
 * exit code. Bad numbers, kinds or settings throw FormatException, which Commands.Run turns into a
 * message.
 */
using System.Globalization;
using Dravik.Tools.Levels.Shapes;

namespace Dravik.Tools.Levels.Authoring;

/// <summary>Makes single levels outside of the plans.</summary>
static class AuthoringCommands
{
    public static int FromMesh(string meshFile, string file, string[] settings, TextWriter output)
    {
        var (level, size) = Read(settings);
        new DravikLevelMesh(level, TriangleMesh.ReadObj(meshFile)) { Size = size }.Bake(visualize: false);
        return Keep(level, file, output);
    }

    public static int FromBox(string[] corner, string file, string[] settings, TextWriter output)
    {
        var (level, _) = Read(settings);
        level.RandomLevelSize = new(Number(corner[0]), Number(corner[1]), Number(corner[2]));
        level.GenerateRandom(null, useExistingPositions: false);
        return Keep(level, file, output);
    }

    static (DravikAssetLevel Level, float Size) Read(string[] settings)
    {
        var (level, size) = (new DravikAssetLevel { RandomBlockPool = [BlockType.Fwd1X1] }, 10f);
        foreach (var setting in settings)
        {
            // The number of parts decides the match: "size=10" splits into two and "filled" stays
            // one, while "filled=1" or "size=1=2" fits no case and is refused.
            switch (setting.Split('='))
            {
                case ["size", var value]: size = Number(value); break;
                // A fraction is cut off, so 7.9 becomes seed 7. A negative seed makes CreateRandom
                // draw one of its own.
                case ["seed", var value]: level.OfflineRandomSeed = (int)Number(value); break;
                case ["most", var value]: level.MaxBlockCount = (int)Number(value); break;
                case ["hardest", var value]: level.GenerateMultipleAndPickTheHardestCount = Number(value); break;
                case ["kinds", var value]: level.RandomBlockPool = [.. value.Split(',').Select(Kind)]; break;
                case ["filled"]: level.FillCenter = true; break;
                default: throw new FormatException($"There is no setting '{setting}'.");
            }
        }
        return (level, size);
    }

    static int Keep(DravikAssetLevel level, string file, TextWriter output)
    {
        if (LevelCheck.FindFault(level.Blocks) is { } fault)
        {
            output.WriteLine($"{fault} Try another seed.");
            return 1;
        }
        File.WriteAllText(file, LevelFolder.Format(level.GetLevelData()));
        output.WriteLine($"{level.Blocks.Length} blocks in {file}.");
        return 0;
    }

    /// <summary>
    /// TryParse also accepts plain numbers, so IsDefined turns away those that name no kind. A kind
    /// without cells is refused too.
    /// </summary>
    static BlockType Kind(string name) => Enum.TryParse<BlockType>(name, out var kind) && Enum.IsDefined(kind) && kind.GetLocalVolume().Length > 0
        ? kind
        : throw new FormatException($"There is no kind of block '{name}'.");

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
