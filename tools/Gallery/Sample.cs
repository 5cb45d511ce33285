using System.Reflection;
using Dravik.Composition;
using Dravik.Engine.Hosts;

namespace Dravik.Tools.Gallery;

/// <summary>
/// A moment of the game to look at, in a run of its own. Every static property of this type is one, under the property's
/// name; a view that has none is opened as it is.
/// <code>
/// static Sample HintWithCoins => new("HintPopup") { Level = 30, Before = game => game.Contexts.game.ReplaceHints(2) };
/// </code>
/// </summary>
/// <param name="View">Is opened over the level. Without one the picture is of the level, or of what the steps open.</param>
sealed record Sample(string? View = null)
{
    public string Name { get; init; } = View ?? "";

    /// <summary>As the player counts.</summary>
    public int Level { get; init; } = 12;

    public int Coins { get; init; } = 1240;

    public DateTime Date { get; init; } = new(2026, 1, 1, 12, 0, 0);

    /// <summary>Changes how the game is started.</summary>
    public Func<StartOptions, StartOptions>? Start { get; init; }

    /// <summary>Off: what opens unasked as the level begins is closed again.</summary>
    public bool KeepsPopups { get; init; }

    /// <summary>Sets the state once the level stands, before the view opens.</summary>
    public Action<Visit>? Before { get; init; }

    /// <summary>Gives the view's entity what it carries in the game.</summary>
    public Action<GameEntity>? Fill { get; init; }

    /// <summary>Clicks and waits once the view rests.</summary>
    public Action<Visit>? Then { get; init; }

    /// <summary>From the last step to the picture.</summary>
    public float Seconds { get; init; } = 4;

    public static List<Sample> FindAll()
    {
        var samples = typeof(Sample).Assembly.GetTypes()
            .SelectMany(type => type.GetProperties(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(property => property.PropertyType == typeof(Sample))
            .Select(property => (Sample)property.GetValue(null)! with { Name = property.Name })
            .ToList();
        var plain = Assets.All.Where(asset => !samples.Exists(sample => sample.View == asset.Name || sample.Name == asset.Name) && IsModal(asset));
        return [.. samples.Concat(plain.Select(asset => new Sample(asset.Name))).OrderBy(sample => sample.Name, StringComparer.Ordinal)];
    }

    static bool IsModal(Blueprint asset)
    {
        var made = asset.Author();
        var isModal = made.Get<UiModal>() != null;
        made.DestroyNow();
        return isModal;
    }
}
