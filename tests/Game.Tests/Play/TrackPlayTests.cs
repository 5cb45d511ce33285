/*
 * Lets an automatic player win its way along the main track while skins, chests, a season pass, a
 * level picked by hand or limited moves interfere. Each test starts a game with its own stored
 * state, features and configuration, plays up to a count of completed levels, and then looks at
 * the contexts or the reported events. Reaching the goal is itself the main check; the assertions
 * show that the feature really took part on the way.
 */
using Dravik.Composition;
using Dravik.Levels.Categories;
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass;
using Xunit;

namespace Dravik.Tests.Play;

/// <summary>A careless player on the main track, under the features that change it.</summary>
public sealed class TrackPlayTests
{
    [Fact]
    public void A_careless_player_gets_on_with_the_skin_track_and_the_chests()
    {
        // Chest levels are set to start at 3 and to repeat every 4, so that several fit into the
        // 16 levels played.
        using var game = GameHost.Start(new()
        {
            With = ["Rank"],
            Options = SkinChests.Install,

            // A place that no player reaches counts as the first.
            Stored = { ["Dravik.ProgressionTrack.Index"] = int.MaxValue },
            Config = { ["Dravik.SkinsProgressionTrackEnabled"] = true, ["Dravik SkinConfig.ChestLevelStart"] = 3, ["Dravik SkinConfig.ChestLevelInterval"] = 4 },
        });
        new AutoPlayer(game, new(1)).WinLevelsUpTo(16);
        // The index must have left int.MaxValue and moved on by a few steps from the start of the
        // track.
        Assert.InRange(GameHost.Contexts.game.progressionTrackTargetIndex.Value, 2, 4);
    }

    [Fact]
    public void A_careless_player_climbs_the_season_pass()
    {
        using var game = GameHost.Start(new() { Level = 25, With = ["Pass", "Rank", "Golden"], Config = { ["Xmas Battle Pass Config.TokenBlockFrequency"] = 0 } });
        new AutoPlayer(game, new(1)).WinLevelsUpTo(32);
        // The pattern also fails when no pass is active, because null doesn't match it.
        Assert.True(GameHost.Contexts.battlePass.GetFirstActiveBattlePass() is { isBattlePassScreenSeen: true, battlePassLevel.Value: >= 2 });
        // One matching line among the reports of this event is enough.
        Assert.Contains(game.Reports("currency_receive"), line => line.Contains("location=Normal_Block_coin_multiplier"));
    }

    /// <summary>
    /// One level lies before the place where the game starts and one far beyond it.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(60)]
    public void A_careless_player_who_picks_another_level_finds_the_way_back(int level)
    {
        using var game = GameHost.Start(new() { Level = 9, With = ["Rank"] });
        // The pick is made past the player, and the second that follows lets the level change run
        // before the player takes over.
        LevelCategoriesService.Play(level);
        game.Seconds(1);
        new AutoPlayer(game, new(1)).WinLevelsUpTo(11);
        // The count stands at the goal exactly, so the detour to level 2 or 60 has not shifted it.
        Assert.Equal(11, LevelService.CompletedLevels);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_careless_player_gets_on_with_limited_moves(bool withRanks)
    {
        using var game = GameHost.Start(new()
        {
            Level = 13,
            With = ["Rank", "Powerups", "GiftBoxes"],
            Config = { ["Dravik.MainMovesEnabled"] = true, ["MovesOnRankUp.MovesOnRankUpEnabled"] = withRanks },
        });
        var player = new AutoPlayer(game, new(1));
        // Four rounds, to 14, 15, 16 and 17 completed levels. After each one only two moves are
        // left, so the next level begins short of moves.
        for (var goal = 14; goal < 18; goal++)
        {
            player.WinLevelsUpTo(goal);
            GameHost.Contexts.game.ReplaceChallengeRemainingMoves(2);
        }
        // No more moves are taken away here: the player has to recover from the last cut by
        // itself.
        player.WinLevelsUpTo(23);
        // Without a failed level the test would not show that the player gets on after running out
        // of moves.
        Assert.Contains(game.Reports("level_end"), line => line.Contains("result=fail"));
    }
}
