using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;

namespace Dravik.Meta.Modes.Endless.Milestones;

/// <summary>The stretch of cleared blocks that leads to a prize.</summary>
/// <param name="FallbackCurrency">What it pays when no skin is left.</param>
public readonly record struct Milestone(int Index, int Last, int Next, int FallbackCurrency);

/// <summary>What one popup shows: the way from one total of cleared blocks to another.</summary>
/// <param name="Owed">The prize, if it was reached.</param>
public sealed record MilestoneStep(int From, int To, Milestone Milestone, Reward Prize, OwedReward? Owed);

public static class EndlessMilestones
{
    public static Stored<int> Progress { get; } = new("Dravik.Endless.Milestone.Progress", 0, total => total >= 0);

    static Contexts Contexts => Contexts.sharedInstance;

    public static Milestone GetNextMilestone(int blockProgress)
    {
        var config = Contexts.config.dravikEndless;
        var table = config.EndlessMilestones;
        var step = table[^1] - table[^2];
        var index = blockProgress < table[^1] ? Array.FindIndex(table, total => total > blockProgress) : table.Length + (blockProgress - table[^1]) / step;
        return new(index, At(index - 1), At(index), config.MilestoneFallbackCurrencies.GetAtIndexClamped(index));

        int At(int place) => place < 0 ? 0 : place < table.Length ? table[place] : table[^1] + (place - table.Length + 1) * step;
    }

    /// <summary>Catches up with the cleared blocks. Only the first milestone on the way pays; it is owed in the step that stores the total.</summary>
    public static MilestoneStep Advance()
    {
        var game = Contexts.game;
        var (from, to) = (game.endlessMilestoneProgress.Value, game.endlessClearedBlocks.Value);
        var milestone = GetNextMilestone(from);
        var prize = SkinReward.NextOr(milestone.FallbackCurrency, SkinUnlockType.EndlessMilestone);
        game.ReplaceEndlessMilestoneProgress(Progress.Value = to);
        var owed = to < milestone.Next ? null : RewardService.Owe(prize, new("endless_milestone", $"lvl_{game.endlessLevel.Value + 1}"));
        return new(from, to, milestone, prize, owed);
    }
}

public sealed class EndlessMilestoneFeature : Feature
{
    public EndlessMilestoneFeature(Contexts contexts)
    {
        Add(EndlessMilestones.Progress.In<EndlessMilestoneProgressComponent>(contexts));
        Add(new CleanupEndlessPlayerPrefs());
    }
}

public sealed class CleanupEndlessPlayerPrefs : IInitializeSystem
{
    static readonly string[] oldKeys = ["Dravik.Endless.Milestone.PreviousSkin", "Dravik.Endless.Milestone.CurrentSkin"];

    public void Initialize()
    {
        foreach (var key in oldKeys.Where(PlayerPrefs.HasKey))
        {
            PlayerPrefs.DeleteKey(key);
            Log.Info("Cleaned old key " + key);
        }
    }
}
