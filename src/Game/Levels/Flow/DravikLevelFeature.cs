/*
 * Assembles the systems that load, start, end and count levels, and sets up what they share. The
 * order in which they are added matters, since later systems build on what earlier ones have
 * prepared.
 */
using Dravik.App.Config;
using Dravik.Levels.Counters;
using Dravik.Levels.Hints;
using Dravik.Levels.Kinds;
using Dravik.Levels.MetaData;
using Dravik.Levels.Providers;
using Dravik.Levels.Reports;
using Dravik.Levels.Sets;
using Dravik.Services.Messaging;
using Dravik.Ui.Views;

namespace Dravik.Levels.Flow;

/// <summary>The life of a level: counters and records are there before the first one starts, and hear last of its end.</summary>
public sealed class DravikLevelFeature : Feature
{
    public DravikLevelFeature(Contexts contexts)
    {
        // Comes first because it loads the level config that others read, such as the ad block
        // with its minimum level.
        Add(new InitializeLevelFeatureSystem(contexts));
        Add(new SwitchLevelProviderSystem(contexts));
        // Counters and metadata are registered ahead of the level provider and of the systems that
        // start levels, so the stored place is known by then.
        Add(new LevelCountersUserDataSystem(contexts));
        Add(new CurrentLevelMetaDataUserDataSystem(contexts));
        Add(new InitializeLevelProviderSystem(contexts));
        Add(new LevelHintFeature(contexts));
        Add(new LevelTimerSystem(contexts));
        Add(new TrackLevelStartedSystem(contexts));
        Add(new FadeToLevelSystem(contexts));
        Add(new StartLevelSystem(contexts));
        Add(new HighestLevelSystem(contexts));
        Add(new LevelBlockAdsSystem(contexts));
        Add(new LevelFailedSystem(contexts));
        Add(new LevelCompleteSystem(contexts));
        Add(new LevelStartCountersSystem(contexts));
        Add(new LevelCompleteCountersSystem(contexts));
        Add(new LevelMetadataFeature(contexts));
        Add(new TrackLevelSizeSystem(contexts));
        // This one doesn't join the level systems: it goes into DynamicLinkSystems, right behind
        // the system that tracks the link.
        Insert(new DynamicLinkProcessorSystem<LevelDynamicLinkProcessor>(contexts), typeof(DynamicLinkSystems), after: typeof(TrackDynamicLinkSystem));
    }
}

public sealed class InitializeLevelFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceLevelConfig(ConfigFile.Load<LevelConfig>("Level"));
        contexts.game.CreateGameCanvasView("Dravik BottomUiSkip", isPooled: true);
    }
}
