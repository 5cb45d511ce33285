/*
 * Poses the endless mode in play, its clear button and its milestone and leaderboard popups.
 * Played is the base: it stores progress, starts the mode, clears an edge of the layers and sets
 * the charge of the clear. Milestone and Leaderboard open a view over that and store one more
 * entry.
 */
using Dravik.Meta.Modes;
using Dravik.Meta.Modes.Endless;
using Dravik.Meta.Modes.Endless.Leaderboard;
using Dravik.Meta.Modes.Endless.Milestones;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tools.Gallery;

static class EndlessSamples
{
    static Sample EndlessMenu => new("Dravik MainMenuWithButtons") { Level = 16, With = ["Endless"] };

    static Sample Endless => Played(charge: 0.6f);

    static Sample EndlessClearExplained => Played(charge: 0.6f) with { Then = visit => visit.Click("LayerClearButton"), Seconds = 1 };

    /// <summary>
    /// A charge of 1.1 stands for a clear that is ready, where 0.6 leaves it short.
    /// </summary>
    static Sample EndlessClearReady => Played(charge: 1.1f);

    static Sample EndlessClear => Played(charge: 1.1f) with { Then = visit => visit.Click("LayerClearButton"), Seconds = 0.5f };

    static Sample EndlessClearForVideo => Played() with { Config = new() { ["Dravik EndlessConfig.PowerUpType"] = 1 } };

    static Sample EndlessClearForCoins => Played() with { Coins = 90, Config = new() { ["Dravik EndlessConfig.PowerUpType"] = 2 } };

    public static Sample EndlessMilestoneAhead => Milestone(from: 1050);

    static Sample EndlessMilestoneSkin => Milestone(from: 700);

    /// <summary>
    /// Unlocks the skins that milestones give before the popup is shown, so none is left for it to
    /// offer.
    /// </summary>
    static Sample EndlessMilestoneCoins => Milestone(from: 700) with
    {
        Fill = _ => Array.ForEach(SkinService.GetLockedSkinEntities(SkinUnlockType.EndlessMilestone), skin => skin.isSkinUnlocked = true),
    };

    public static Sample EndlessLeaderboard1 => Leaderboard(1);

    static Sample EndlessLeaderboard2 => Leaderboard(2) with { Seconds = 2.4f };

    public static Sample EndlessLeaderboard3 => Leaderboard(3);

    /// <summary>
    /// Copies the stored entries and adds one. A new dictionary with the milestone key alone would
    /// lose the endless progress that Played stores.
    /// </summary>
    static Sample Milestone(int from) =>
        Played("EndlessLevelUpMilestonePopup") with { Stored = new(Played().Stored) { [EndlessMilestones.Progress.Key] = from }, Seconds = 5 };

    /// <summary>
    /// The variant is part of the view's name, so 1 opens "EndlessLevelUpLeaderboardPopup 1".
    /// </summary>
    static Sample Leaderboard(int variant) => Played($"EndlessLevelUpLeaderboardPopup {variant}") with
    {
        Stored = new(Played().Stored) { [LeaderboardUserDataSystem.Key] = """{"Player":{"Name":"Robin","Score":1180},"Rank":31200}""" },
    };

    /// <summary>The upper front edge of the outer layers is cleared.</summary>
    static Sample Played(string? view = null, float charge = 0) => new(view)
    {
        Level = 16,
        With = ["Endless", "Powerups"],
        Stored = { [EndlessUserData.Key] = """{"ClearedBlocks":1342,"ClearedLayers":13,"LevelWithProgress":8.4}""" },
        Before = visit =>
        {
            // The mode has to start and get its 3 seconds first, since the loop below works on the
            // blocks it lays out.
            EndlessService.StartEndlessMode();
            visit.Seconds(3);
            // The bound rises by 2 with each layer. A block with Y 3 and Z 1 has a difference of
            // 2: in layer 0 that is above 1 and it is collected, in layer 1 it isn't above 3 and
            // it stays. ToArray keeps the walk apart from changes to the group.
            foreach (var block in visit.Game.GetGroup(EndlessService.LayeredBlocksMatcher).ToArray())
                if (block.orientation.Position.Y - block.orientation.Position.Z > 1 + 2 * block.endlessLayer.Value) BlockService.Collect(block);
            visit.Frames(2);
            // Set after two frames, when the collected blocks have been worked off, so the charge
            // shown is the one asked for.
            visit.Game.ReplaceEndlessLayerClearProgress(charge);
            visit.Seconds(0.5);
        },
    };
}
