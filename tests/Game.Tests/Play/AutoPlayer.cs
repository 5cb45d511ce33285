using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Modes;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Meta.MiniGames;
using Dravik.Ui.Modals;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>
/// Somebody in a hurry: taps the blocks that can leave, clicks whatever button comes up, and now and then does
/// something careless. Knows the rules, but has only pointer and keys to play with.
/// </summary>
sealed partial class AutoPlayer(GameHost game, Random random)
{
    readonly PowerupPlayer powerups = new(game, random);
    readonly LevelListPlayer list = new(game, random);

    int fruitless;

    /// <summary>What was done last, for whoever has to find out how it came to an end.</summary>
    public Queue<string> Memory { get; } = new();

    static GameContext Game => GameHost.Contexts.game;
    static Vector2 Middle => Screen.Size / 2;
    static Vector2 Corner => new(5, 5);

    public void Act()
    {
        // Things go wrong while they move: between the levels and in the menus.
        var isBetween = ModalService.HasAnyModalUi || GameHost.Contexts.gameState.isPause || Game.isLevelComplete;
        if (random.Next(isBetween ? 6 : 40) == 0) Blunder();
        else if (Game.hammerGameEntity is { isAiming: true } && random.Next(3) == 0) Note("strikes", () => game.Click(HammerPlay.ButtonPlace));
        else if (isBetween) ClickButton();
        else if (MustWait) Note("waits", () => game.Frames(10));
        else if (Game.isWinterEvent) VisitCalendar();
        else if (!LevelService.IsOnMainTrack && random.Next(60) == 0 && GameHost.Find("GiveUpButton") != null) Note("gives up", () => game.Click("GiveUpButton"));
        else if (list.WantsBack()) Note("goes back to the next level", list.GoBack);
        else if (powerups.Choose() is var (what, use)) Note(what, use);
        else if (EndlessService.IsPlayed && Game is { endlessLayerClearProgress.Value: >= 1, isEndlessLayerClearRequested: false }) Note("sweeps", () => game.Click("LayerClearButton"));
        else if (HammerPlay.BlockPlace is { } hammer && Interface.HitTest(hammer) == null) Note("takes the hammer", () => game.Click(hammer));
        else if (FindMove() is { } move) Tap(move.Block, move.Point, move.Drag);
        else LookElsewhere();
    }

    /// <summary>Only gets on: no blunders, power-ups, videos, other modes or old levels.</summary>
    public void Hurry()
    {
        if (ModalService.HasAnyModalUi || GameHost.Contexts.gameState.isPause) ClickOn();
        else if (MustWait || GameHost.Blocks.Length == 0) game.Frames();
        else if (random.Next(8) == 0) Note("holds the pointer down", RestOnPointer);
        // A turning block may show no side from here that frees it.
        else if (random.Next(60) > 0 && FindMove() is { } move) Tap(move.Block, move.Point, move.Drag);
        else LookElsewhere();
    }

    /// <summary>Gives up after so many acts.</summary>
    public void PlayUntil(Func<bool> isDone, int patience = 5000, Action? beforeAct = null)
    {
        for (; !isDone(); patience--)
        {
            if (patience == 0) throw Failure("The player doesn't get on");
            beforeAct?.Invoke();
            try
            {
                Act();
            }
            catch (XunitException error)
            {
                throw Failure("An error stops the player", error);
            }
        }
    }

    /// <summary>Until so many levels of the main track are won, and none is left open before them.</summary>
    public void WinLevelsUpTo(int goal)
    {
        PlayUntil(() => LevelService.CompletedLevels >= goal && LevelService.CompletedLevels <= LevelListPlayer.Front, 5000 * Math.Max(1, goal - LevelListPlayer.Front));

        // The last popup pays out when it closes.
        game.Seconds(2);
    }

    public XunitException Failure(string what, Exception? error = null) => new($"{what}\n{error}\n{string.Join("\n", Memory)}");

    public static bool MustWait => BlockService.IsInputBlocked(GameHost.Contexts, Game.GetGroup(GameMatcher.FadingIn).Count);

    /// <summary>Opens what is due, and leaves.</summary>
    void VisitCalendar()
    {
        var due = Game.GetGroup(GameMatcher.TapToCollect).Where(box => box.hasView && !box.isLost).ToArray();
        if (due.Length > 0 && random.Next(12) > 0) Note("taps a gift", () => game.Tap(due[random.Next(due.Length)]));
        else if (GameHost.Find("GiveUpButton") != null) Note("leaves the calendar", () => game.Click("GiveUpButton"));
        game.Frames(20);
    }

    public void Note(string what, Action act)
    {
        Memory.Enqueue($"{(Game.hasCompletedLevels ? LevelService.CompletedLevels + 1 : 0)}: {what}");
        if (Memory.Count > 60) Memory.Dequeue();
        act();
    }
}
