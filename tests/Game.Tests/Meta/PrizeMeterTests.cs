/*
 * Checks that the meter on a level's last card moves by one step for a level won, and by none
 * otherwise. Start opens a game whose meter is the skin, the gift or the track, with other
 * features that may end a level added on request. The tests then take out the blocks, interrupt or
 * continue at chosen moments, and compare Progress with the number of levels won.
 */
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Skins;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta;

/// <summary>The skin, the gift or the stop of the track that a level's last card shows filling.</summary>
public sealed class PrizeMeterTests
{
    /// <summary>
    /// Used as both the least and the greatest gain, so that a won level adds exactly 10.
    /// </summary>
    const int Step = 10;

    static GameContext Game => GameHost.Contexts.game;
    /// <summary>
    /// Only one meter is in use at a time; the gift's counts when gift boxes are enabled, the
    /// skin's in the other cases, the track included.
    /// </summary>
    static int Progress => GameHost.Contexts.config.giftBox.Enabled ? Game.giftProgress.Value : Game.skinProgress.Value;

    [Theory]
    [InlineData("Skin", false)]
    [InlineData("Skin", true)]
    [InlineData("Gift", false)]
    [InlineData("Gift", true)]
    [InlineData("Track", true)]
    public void A_level_and_its_step_are_won_together(string meter, bool isKilled)
    {
        // The last block leaves, the level counts as won, the card comes, and its meter runs.
        foreach (var frames in (int[])[0, 1, 2, 60, 240])
        {
            // Each moment gets a game of its own, as the interruption ends the run.
            using var game = Start(12, meter);
            game.TakeOut();
            game.Frames(frames);
            if (isKilled) game.Kill();
            else game.Restart();
            // Level 12 starts with 11 levels completed, so this is 0 or 1. In the first frames
            // either will do, as long as level and meter agree; later the level must count.
            var won = LevelService.CompletedLevels - 11;
            // The frame count stands on both sides only to show up in the message of a failure.
            Assert.Equal((frames, won * Step), (frames, Progress));
            if (frames > 2) Assert.Equal(1, won);
        }
    }

    /// <summary>
    /// The last two cases begin at a level that ends with something else: the meter stays at 0
    /// after the first end and gets its 10 after the second.
    /// </summary>
    [Theory]
    [InlineData("", 12, Step, 2 * Step)]
    [InlineData("Wheel", 17, Step, 2 * Step)]
    [InlineData("Challenges", 11, 0, Step)]
    [InlineData("Chests", 10, 0, Step)]
    public void Only_a_level_that_ends_with_the_meter_fills_it(string feature, int level, int afterFirst, int afterSecond)
    {
        using var game = Start(level, "Skin", feature);
        foreach (var expected in (int[])[afterFirst, afterSecond])
        {
            game.TakeOut();
            game.Until(() => ModalService.HasAnyModalUi);
            game.Seconds(3);
            Assert.Equal(expected, Progress);
            LevelService.StartNextLevel();
            game.Seconds(1);
            ModalService.CloseAllPopups();
            game.Play();
        }
    }

    [Fact]
    public void A_skin_that_was_filled_unseen_is_offered_at_the_next_end()
    {
        using var game = Start(12, "Skin");
        // One step short of full, so this level fills the meter. The kill comes before the player
        // can be offered the skin.
        Game.ReplaceSkinProgress(ProgressSkin.Full - Step);
        game.TakeOut();
        game.Frames(3);
        var skin = Game.skinProgressCurrentSkin.Value;
        game.Kill();

        game.Play().TakeOut();
        game.SeeVideo("GetSkinButton");
        // The meter is empty again, so the level that made the offer has not added a step to the
        // next skin.
        Assert.Equal((true, 0), (Game.GetEntityWithSkinId(skin)!.isSkinUnlocked, Progress));
    }

    /// <summary>
    /// Chests are installed through the options, the other features by name. Both go into the setup
    /// before the game starts.
    /// </summary>
    static GameHost Start(int level, string meter, string feature = "") => GameHost.Start(new()
    {
        Level = level,
        With = feature is "" or "Chests" ? [] : [feature],
        Options = options => feature == "Chests" ? SkinChests.Install(options) : options,
        Config =
        {
            ["Dravik.SkinsProgressionTrackEnabled"] = meter == "Track", ["GiftBoxConfig.Enabled"] = meter == "Gift",
            ["GiftBoxConfig.MinProgress"] = Step, ["GiftBoxConfig.MaxProgress"] = Step,
            ["Dravik SkinConfig.MinProgress"] = Step, ["Dravik SkinConfig.MaxProgress"] = Step, ["MiniGames.WheelSpinOnLevelEnd"] = true,
        },
    }).Play();
}
