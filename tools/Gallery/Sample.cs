using System.Reflection;
using Dravik.Tests;

namespace Dravik.Tools.Gallery;

/// <summary>
/// A moment of the game to look at, in a run of its own. Every static property of this type is one, under the property's
/// name; a view that has none is opened as it is.
/// <code>
/// static Sample HintWithCoins => new("HintPopup") { Level = 30, With = ["Hints"], Before = visit => visit.Game.ReplaceHints(2) };
/// </code>
/// </summary>
sealed record Sample : GameSetup
{
    public Sample(string? view = null) => (View, Name, Level, Coins) = (view, view ?? "", 12, 1240);

    /// <summary>Is opened over the level. Without one the picture is of the level, or of what the steps open.</summary>
    public string? View { get; init; }

    public string Name { get; init; }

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
        var samples = FindWritten();
        var plain = Assets.All.Where(asset => !samples.Exists(sample => sample.View == asset.Name || sample.Name == asset.Name) && IsModal(asset));
        return [.. samples.Concat(plain.Select(asset => new Sample(asset.Name))).OrderBy(sample => sample.Name, StringComparer.Ordinal)];
    }

    /// <summary>One that shows this view.</summary>
    public static Sample Of(string view) => FindWritten().Find(sample => sample.View == view || sample.Name == view) ?? new(view);

    public static bool IsModal(Blueprint asset)
    {
        var made = asset.Author();
        var isModal = made.Get<UiModal>() != null;
        made.DestroyNow();
        return isModal;
    }

    static List<Sample> FindWritten() => [.. typeof(Sample).Assembly.GetTypes()
        .SelectMany(type => type.GetProperties(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(property => property.PropertyType == typeof(Sample))
        .Select(property => (Sample)property.GetValue(null)! with { Name = property.Name })];
}
