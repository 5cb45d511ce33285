/*
 * Holds the app's features and games for the current run, and passes set-up calls on to each
 * feature in list order.
 */
using Dravik.App.Games;
using Dravik.Util.Logging;

namespace Dravik.App.Features;

/// <summary>The features and games of the app.</summary>
public sealed class FeatureService(IReadOnlyList<IFeature> features, IEnumerable<IGame> games)
{
    static readonly PerRun<FeatureService> instance = new();
    static readonly NamedLoggerAdapter logger = new(typeof(FeatureService).FullName!);
    /// <summary>
    /// Sorted by ordinal comparison, so the order depends neither on the culture nor on the order
    /// of registration.
    /// </summary>
    readonly IReadOnlyList<IGame> games = [.. games.OrderBy(game => game.Name, StringComparer.Ordinal)];

    public static FeatureService Instance { get => instance.Value; set => instance.Value = value; }

    public IReadOnlyList<IFeature> GetFeatures() => features;

    public IReadOnlyList<IGame> GetGames() => games;

    public void AddSystems(Contexts contexts, Feature appSystems)
    {
        foreach (var feature in features) feature.AddSystems(contexts, appSystems);
    }

    public Task Load(Contexts contexts)
    {
        logger.Info("Loading features");
        // WhenAll runs through the lazy Select, so each feature is logged and started in turn,
        // without waiting for the one before. A null from Load counts as done.
        return Task.WhenAll(features.Select(feature =>
        {
            logger.Info($"\t{feature.GetType().Name}");
            return feature.Load(contexts) ?? Task.CompletedTask;
        }));
    }
}
