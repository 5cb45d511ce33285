/*
 * Assembles the rank bar of the main track: its config, the steps that each level asks for, the
 * systems that fill the bar and raise the rank, and the stored values of both. The order of the
 * systems matters. The config is loaded first because the next system reads it as it initializes,
 * and progress is added before the check for a full bar.
 */
using Dravik.App.Config;
using Dravik.Levels.Flow;
using Dravik.Levels.Reports;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.Rank;

/// <summary>Blocks that leave the main track's levels fill a bar; a full one is a new rank with a mystery box.</summary>
public sealed class UserLevelBarFeature : Feature
{
    /// <param name="choosePopup">Names the popup in which a rank brings its reward.</param>
    /// <param name="oweExtra">Owes what else a rank pays, if anything.</param>
    public UserLevelBarFeature(Contexts contexts, Func<string> choosePopup, Func<OwedReward?> oweExtra)
    {
        Add(new NormalLevelUpInitializeSystem(contexts));
        Add(new UpdateLevelUpNumberOfBlocksNeededSystem(contexts));
        Add(new UpdateCurrentUserLevelBarProgressSystem(contexts));
        Add(new UpdateCurrentUserLevelBarSystem(contexts, choosePopup, oweExtra));
        // The check allows more than 1 because a bar just below 1 can still get a whole step
        // before it is emptied: 0.5 and a step of 1 make 1.5.
        Add(new Stored<float>("Game.LevelUpBar.CurrentProgress", 0, share => share is >= 0 and <= 2).In<CurrentUserLevelBarProgressComponent>(contexts));
        Add(new Stored<int>("Game.LevelUpBar.Level", 0, rank => rank is >= 0 and < 1_000_000).In<UserLevelBarComponent>(contexts));
    }
}

public sealed class NormalLevelUpInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceDravikLevelUpConfig(ConfigFile.Load<DravikLevelUpConfig>("LevelUp"));
        contexts.game.ReplaceUserLevelReward(null);
        // Reads the reward list from the config, so it has to come after the config is loaded.
        NormalLevelUpBarService.ParseLevelUpRewardList();
        LevelFigures.Contribute(figures =>
        {
            // The level is read when the figures are gathered, so the count belongs to the level
            // being reported.
            if (figures.Moment != LevelMoment.Start && LevelService.IsOnMainTrack)
                figures.RanksComplete = NormalLevelUpBarService.GetCountOfOfRankUpsForLevel(contexts.game.currentLevelMetaData.Level);
        });
    }
}

/// <summary>Later levels ask for more steps.</summary>
public sealed class UpdateLevelUpNumberOfBlocksNeededSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    /// <summary>
    /// Sorted by threshold and without nulls. While it is empty, the filter stops the reaction and
    /// the default number of steps stays.
    /// </summary>
    BlocksNeededToLevelUpSet[] sets = [];

    DravikLevelUpConfig Config => contexts.config.dravikLevelUp;

    public void Initialize()
    {
        // Set before the early returns, so there is a number to divide by even when the sets are
        // switched off, empty or unreadable.
        contexts.game.ReplaceNormalLevelNumberOfBlocksNeededToLevelUp(Config.NumberOfBlocksToLevelUp);
        if (!Config.EnableNormalLevelUp) return;
        var text = Config.BlocksNeededToLevelUpSets;
        if (text == "")
        {
            Log.Warn($"{nameof(Config.BlocksNeededToLevelUpSets)} from the remote configuration is empty");
            return;
        }
        var read = JsonAsText.Parse<BlocksNeededToLevelUpSets>(text);
        var given = read?.Sets ?? [];
        if (read != null && !given.Any()) Log.Warn($"Json {text} deserialization error: it has no sets");
        // The search below takes the first threshold above the level, which is the right one only
        // in ascending order.
        sets = [.. given.Where(set => set != null).OrderBy(set => set.LevelThreshold)];
        if (sets.Length == 0) Log.Warn("Error parsing number of blocks needed to level up sets, using default values");
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.StartLevel);

    protected override bool Filter(GameEntity entity) => entity.hasStartLevel && sets.Length > 0;

    protected override void Execute(List<GameEntity> starts)
    {
        var level = starts[^1].startLevel.Value + 1;
        // With thresholds 10 and 50, a start value of 8 becomes level 9 and takes the first set; 9
        // becomes 10, which isn't below 10, and takes the second. Levels from 50 on match none and
        // keep the last set.
        var steps = (Array.Find(sets, set => level < set.LevelThreshold) ?? sets[^1]).BlocksNeeded;
        // A set with 0 or fewer blocks gives way to the default, as the bar's share is 1 divided
        // by this number.
        contexts.game.ReplaceNormalLevelNumberOfBlocksNeededToLevelUp(steps >= 1 ? steps : Config.NumberOfBlocksToLevelUp);
    }
}
