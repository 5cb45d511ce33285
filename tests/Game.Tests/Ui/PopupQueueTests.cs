/*
 * Exercises PopupQueue, which takes a name and a function that opens a popup and calls that
 * function when its turn comes. The opening functions count or list their calls, so each test
 * compares what has opened with what was added. Each test starts its own GameHost, moves time on
 * with Seconds, Frames or Until, and only then asserts, because queue and popups work across
 * frames. The last two tests leave the queue aside and follow popups opened directly, through
 * WaitForAnswer and the back key.
 */
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class PopupQueueTests
{
    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void Unasked_popups_wait_for_the_pointer_and_each_other_and_are_asked_again()
    {
        using var game = GameHost.Start(new()).Play();
        game.Seconds(1);
        // Open reads isDue at the moment it is called, so clearing it later changes the answer of
        // a turn that was added while it was still true.
        var (opened, isDue) = (new List<(string Name, GameEntity Popup)>(), true);
        // The pointer goes down before anything is added and stays down for a whole second, so the
        // empty list below shows that a held pointer holds the queue back.
        game.Host.MovePointer(new(5, 900));
        game.Host.Press();
        game.Frames();
        // ToArray makes the Select run now. Without it the turns would be added later, and once
        // again with every enumeration.
        var turns = new[] { "first", "first", "lapsing", "last" }.Select(name => PopupQueue.Add(name, () => Open(name))).ToArray();
        game.Seconds(1);
        Assert.Empty(opened);

        game.Host.Release();
        game.Seconds(1);
        // A full second passes and still only one of the four has opened, because its popup stays
        // up and blocks the rest.
        Assert.Single(opened);
        isDue = false;
        opened[0].Popup.Close();
        game.Seconds(1);
        // The second "first" never opens, and "lapsing" returned null and was passed over, so
        // "last" directly follows the popup that was closed.
        Assert.Equal(["first", "last"], opened.Select(each => each.Name));
        // A turn stays enabled as long as its popup stands. Those of the closed, the repeated and
        // the lapsed popup are gone, and only the turn of "last" is left.
        Assert.Equal([false, false, false, true], turns.Select(turn => turn.isEnabled));

        // Closing the turn instead of the popup must take the popup away too.
        turns[3].Close();
        game.Seconds(1);
        Assert.False(ModalService.HasAnyModalUi);

        GameEntity? Open(string name)
        {
            // Null tells the queue that there is nothing to show now. It is returned before the
            // name is listed, so a lapsed popup leaves no trace in opened.
            if (name == "lapsing" && !isDue) return null;
            opened.Add((name, Game.CreateGamePopup("GenericPopup")));
            return opened[^1].Popup;
        }
    }

    [Fact]
    public void What_waits_while_two_prizes_stand_among_the_blocks_comes_with_the_next_level()
    {
        using var game = GameHost.Start(new() { Level = 50, With = ["Jigsaws", "GiftBoxes"] }).Play();
        var opened = 0;
        game.Seconds(1);
        // Both are added before the first block is taken out, and still neither may show until the
        // level is over.
        foreach (var name in (string[])["first", "second"])
            PopupQueue.Add(name, () =>
            {
                opened++;
                return Game.CreateGamePopup("GenericPopup");
            });
        game.TakeOut();
        game.Press("LoseGiftButton");
        game.Press("ContinueButton");
        game.Until(() => Game.isLevelComplete);
        Assert.Equal(0, opened);

        // The next level brings the queue back one at a time: the second popup opens only after
        // CloseAllPopups has removed the first.
        game.Seconds(1);
        LevelService.StartNextLevel();
        game.Until(() => opened == 1);
        ModalService.CloseAllPopups();
        game.Until(() => opened == 2);
    }

    [Fact]
    public void What_has_waited_for_a_level_with_two_prizes_does_not_slip_in_before_them()
    {
        using var game = GameHost.Start(new()
        {
            Level = 49,
            With = ["Jigsaws", "GiftBoxes"],
            Stored = { ["Dravik.GameMechanics.TutorialSeen.locked_blocks"] = 1 },
        }).Play();
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);
        var opened = 0;
        // Added after the level is complete but before ContinueButton is pressed, so it is already
        // waiting when the next level starts.
        PopupQueue.Add("waiting", () =>
        {
            opened++;
            return Game.CreateGamePopup("GenericPopup");
        });
        game.Press("ContinueButton");
        // Both conditions are needed: the count shows that level 49 is done, and IsStarting that
        // the next level has finished starting. The three seconds after that give the popup ample
        // time to slip in wrongly.
        game.Until(() => LevelService.CompletedLevels == 49 && !LevelService.IsStarting);
        game.Seconds(3);
        Assert.Equal(0, opened);
    }

    /// <summary>The puzzle piece of this level stands in the place of a block.</summary>
    [Fact]
    public void Who_wants_peace_meets_a_popup_before_the_first_block_or_in_the_next_level()
    {
        using var game = GameHost.Start(new() { Level = 26, With = ["Jigsaws", "PopupChoice"], Stored = { ["Game.VIP.Popup.RankUp"] = 1 } }).Play();
        var opened = new List<string>();
        Queue("first");
        // No block has been taken out yet, so the first popup may come within the running level.
        game.Until(() => opened.Count == 1);
        ModalService.CloseAllPopups();
        // One block is enough to shut the queue for this level. "second" is added after it and has
        // to wait, through the end of the level, for the next one.
        game.TakeOut(1);
        game.Seconds(1);
        Queue("second");
        game.Seconds(2);
        game.TakeOut();
        game.Press("ContinueButton");
        game.Until(() => Game.isLevelComplete);
        // Checked only here, this covers the whole stretch since "second" was added: two seconds
        // of play, the remaining blocks and the end of the level.
        Assert.Single(opened);

        game.Seconds(1);
        LevelService.StartNextLevel();
        game.Until(() => opened.Count == 2);

        void Queue(string name) => PopupQueue.Add(name, () =>
        {
            opened.Add(name);
            return Game.CreateGamePopup("GenericPopup");
        });
    }

    [Fact]
    public void An_awaited_popup_answers_however_it_is_closed()
    {
        using var game = GameHost.Start(new()).Play();
        // The order matters: "escaped" is opened last and lies on top, so it is the one that the
        // Escape key closes.
        var (answered, escaped) = (Game.CreateAppPopup("GenericPopup"), Game.CreateAppPopup("GenericPopup"));
        var answers = new[] { answered.WaitForAnswer(), escaped.WaitForAnswer() };
        game.Seconds(1);
        game.Host.PressKey(Key.Escape);
        game.Seconds(1);
        answered.Answer(true);
        game.Frames(2);
        // An answer still pending becomes null here. Reading its Result would block the test
        // instead of failing it. Closing by key counts as false.
        Assert.Equal([true, false], answers.Select(answer => answer.IsCompleted ? answer.Result : (bool?)null));
    }

    [Fact]
    public void The_back_key_closes_a_popup_between_two_that_must_be_answered()
    {
        // LockedPopup is a blueprint declared in PopupTests, so that assembly has to be registered
        // before the popup can be created by name.
        Blueprints.Register(typeof(PopupTests).Assembly);
        using var game = GameHost.Start(new()).Play();
        var popups = new[] { "LockedPopup", "GenericPopup", "LockedPopup" }.Select(name =>
        {
            var popup = Game.CreateAppPopup(name);
            // Each popup gets a second before the next covers it, which makes the order of the
            // array the order of the stack.
            game.Seconds(1);
            return popup;
        }).ToArray();
        // Closed from code, since the back key doesn't close a LockedPopup. That brings the
        // GenericPopup to the top for the Escape that follows.
        popups[2].Close();
        game.Seconds(1);
        game.Host.PressKey(Key.Escape);
        game.Seconds(1);
        Assert.Equal([true, false, false], popups.Select(popup => popup.isEnabled));
    }
}
