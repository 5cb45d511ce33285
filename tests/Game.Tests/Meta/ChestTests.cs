/*
 * Checks the chests that appear after a won level: when they are offered, what opening them costs
 * and how the usual level end follows. Start sets the level and whether chests are offered without
 * skins, and Win clears the level up to the first ContinueButton. Each test then looks at the
 * popup or clicks through it and compares coins, locked skins and completed levels.
 */
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Chests;
using Dravik.Meta.Skins;
using Dravik.Monetization.Ads;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta;

public sealed class ChestTests
{
    static GameEntity[] Locked => SkinService.GetLockedSkinEntities(SkinUnlockType.Chest);

    [Theory]
    [InlineData(9, false, true, false)]
    [InlineData(10, false, false, true)]
    [InlineData(20, true, true, true)]
    [InlineData(20, true, false, false)]
    public void Every_tenth_level_has_chests_while_there_is_something_in_them(int level, bool ownsAll, bool withoutSkins, bool hasChests)
    {
        using var game = Start(level, withoutSkins);
        // Skins are won before the level ends, so the popup meets an empty stock. Level 20 then
        // has chests only if they may come without skins.
        if (ownsAll) Array.ForEach(Locked, SkinService.Win);
        Win(game);
        Assert.Equal(hasChests, ModalService.HasPopup<ChestsPopupView>());
    }

    [Fact]
    public void One_chest_is_free_the_others_cost_a_video_and_the_usual_end_follows()
    {
        using var game = Start(10, withoutSkins: true);
        var locked = Locked.Length;
        Win(game);
        game.Click("ContinueButton");
        game.Click("Chest1");
        game.Click("Chest2");
        // The second click opens nothing: one chest is free, and each of the other two needs a
        // video.
        Assert.Equal([true, false, false], GameHost.Find<ChestsPopupView>()!.Chests.Select(chest => chest.IsOpen));
        for (var video = 0; video < 2; video++)
        {
            game.Click("RewardedButton");
            game.Seconds(RewardedBreakView.Duration + 1);
        }
        game.Click("ContinueButton");
        game.Seconds(3);
        // The three chests took one skin off the locked ones and brought the coins to 40. Level 10
        // is not yet counted as completed, hence 9; that happens after the next ContinueButton,
        // which also adds 25 to 35 coins.
        Assert.Equal((40, locked - 1, 9), (Coins, Locked.Length, LevelService.CompletedLevels));

        game.Click("ContinueButton");
        game.Seconds(1);
        Assert.Equal(10, LevelService.CompletedLevels);
        Assert.InRange(Coins, 65, 75);
    }

    static void Win(GameHost game)
    {
        // Popups left from the start are closed first, so that they do not stand in the way of the
        // blocks.
        ModalService.CloseAllPopups();
        game.TakeOut();
        game.Await("ContinueButton");
    }

    static GameHost Start(int level, bool withoutSkins) => GameHost.Start(new()
    {
        Level = level,
        Options = SkinChests.Install,
        Config = { ["Dravik SkinConfig.ChestWithoutSkinsEnabled"] = withoutSkins, ["Dravik SkinConfig.ChestMaxCurrency"] = 21 },
    }).Play();
}
