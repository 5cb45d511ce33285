/*
 * Holds the shared steps with which the challenge tests set up a player, enter a challenge, open
 * the list, watch a video or waste moves. They act on the running GameHost and read the game
 * through its static contexts, so a host must have been started first. Enter ends in
 * AwaitChallenge, which hands back a challenge that is ready to be played.
 */
using Dravik.App.MainMenu;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta.Challenges;

/// <summary>What the tests of challenges do again and again.</summary>
static class ChallengeSteps
{
    public static GameContext Game => GameHost.Contexts.game;
    public static int MovesLeft => Game.challengeRemainingMoves.Value;

    /// <summary>
    /// The same index exists once per difficulty. A missing challenge comes back as null despite
    /// the mark, and fails at the caller's first use.
    /// </summary>
    public static GameEntity Challenge(int level, ChallengeDifficulty difficulty = ChallengeDifficulty.Normal) => Game.GetEntityWithChallengeLevel(level, difficulty)!;

    public static ChallengeState StateOf(int level, ChallengeDifficulty difficulty = ChallengeDifficulty.Normal) => Challenge(level, difficulty).challengeState.Value;

    /// <summary>A player at level 25 whose first normal challenges are in these states.</summary>
    public static GameSetup With(params ChallengeState[] states) => new()
    {
        Level = 25,
        Stored = states.Index().ToDictionary(state => $"Dravik.C.{state.Index}",
            object (state) => $$"""{"state":{{(int)state.Item}},"rewardClaimed":{{(state.Item == ChallengeState.Completed ? 1 : 0)}}}"""),
    };

    public static GameHost Enter(this GameHost game, int level, ChallengeDifficulty difficulty = ChallengeDifficulty.Normal)
    {
        Assert.True(LevelService.Enter(new ListedChallenge(level, difficulty)));
        return game.AwaitChallenge();
    }

    /// <summary>A lesson about its blocks is put away.</summary>
    public static GameHost AwaitChallenge(this GameHost game)
    {
        // Both conditions count, since a level can be starting while the main track is still the
        // current one.
        game.Until(() => LevelService.IsChallenge && !LevelService.IsStarting);
        // Gives a lesson time to appear, as closing the popups too early would miss it. The half
        // second after that lets it go.
        game.Seconds(2.5);
        ModalService.CloseAllPopups();
        game.Seconds(0.5);
        return game;
    }

    public static void OpenList(this GameHost game)
    {
        MainMenuService.Open(GameHost.Contexts);
        game.PressAtRest("OpenChallengesButton");
        game.Await(ChallengesService.ScreenName);
    }

    public static void Watch(this GameHost game, string button)
    {
        game.PressAtRest(button);
        game.SitThroughVideo(thenWaits: 1);
    }

    /// <summary>Taps that lead nowhere.</summary>
    public static void Waste(this GameHost game, int moves)
    {
        for (var i = 0; i < moves; i++)
        {
            // Relies on bumps costing moves, and on a block being left in the level.
            GameHost.Blocks[0].ReplaceInvalidMove(default);
            // A block costs at most one move a frame, so the taps need a frame each to be counted.
            game.Frames();
        }
        game.Frames();
    }

    public static void Escape(this GameHost game)
    {
        game.Host.PressKey(Key.Escape);
        game.Seconds(0.8);
    }
}
