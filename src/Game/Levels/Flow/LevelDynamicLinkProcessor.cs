using System.Globalization;
using Dravik.App.Platform;
using Dravik.Services.Messaging;

namespace Dravik.Levels.Flow;

/// <summary>A link with "level=7" takes the player there, counted from 0, on a copy of the progress.</summary>
[Game, ComponentName("LevelDynamicLinkProcessor")]
public sealed class LevelDynamicLinkProcessor : AbstractDynamicLinkProcessor
{
    const string Key = "level";
    const int None = -1, Highest = 1_000_000;

    public override IReadOnlyList<string> RequiredKeys => [Key];

    /// <summary>Anybody can write a link: a number that no player could reach counts as none.</summary>
    public int Level =>
        int.TryParse(Data[Key], NumberStyles.Integer, CultureInfo.InvariantCulture, out var level) && level is >= 0 and <= Highest ? level : None;

    public override void Execute(Contexts contexts)
    {
        if (Level == None) return;
        DataFolder.Leave();
        LevelService.StartLevel(Level);
    }
}
