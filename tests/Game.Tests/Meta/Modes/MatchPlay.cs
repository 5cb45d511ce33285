/*
 * Gives the match mode tests their common ground. MatchSetup describes the player before the game
 * starts, EnterMatch takes the started game into the mode, and the sending helpers then move
 * blocks out of it. The properties look up the service, the overlay and the entity groups anew at
 * every read, so a value taken before an action has to be stored by the test if it is to be
 * compared afterwards.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Modes.Match;
using Dravik.Meta.Modes.Match.Hud;
using Dravik.Meta.Skins;
using Dravik.Puzzle;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tests.Meta.Modes;

/// <summary>What the tests of the match mode share.</summary>
static class MatchPlay
{
    public const string RecordKey = "MATCH_MODE_RANK_RECORD";

    public static float Left => MatchModeService.Left;
    public static MatchModeOverlayScreenView Overlay => GameHost.Find<MatchModeOverlayScreenView>()!;
    public static uint?[] Shown => [.. Overlay.Slots.Select(slot => slot.Emoji)];
    public static GameEntity[] EmojiBlocks => [.. Game.GetGroup(MatchBooster.EmojiBlocks)];
    public static string WornSkin => DravikUtil.GetSelectedBlockSkinData(GameHost.Contexts)!.Id;

    static GameContext Game => GameHost.Contexts.game;

    /// <summary>On the level of the first offer, with a skin of the player's own.</summary>
    public static GameSetup MatchSetup(params (string Name, object Value)[] values)
    {
        var setup = new GameSetup { Level = 28, Coins = 0, With = ["Match"], Stored = { ["Dravik.Skin.Selected." + SkinType.Blocks] = "Wooden" } };
        // Stores both lessons, linked_blocks and rotate_blocks, as already seen.
        foreach (var lesson in new[] { "linked", "rotate" }) setup.Stored[$"Dravik.GameMechanics.TutorialSeen.{lesson}_blocks"] = 1;
        foreach (var (name, value) in values) setup.Config["Match Mode Config." + name] = value;
        return setup;
    }

    public static GameHost EnterMatch(this GameHost game)
    {
        // Comes before the start, so that the mode already finds its tutorial seen when it begins.
        MatchModeService.MarkTutorialAsSeen();
        MatchModeService.StartMatchMode();
        game.Until(() => Game.isMatchModeActive);
        return game.Play();
    }

    public static void Collect(this GameHost game, params uint[] emojis)
    {
        // The blocks go one after another with a frame in between, and First throws if no block
        // bears the wanted emoji.
        foreach (var emoji in emojis) game.SendOff(EmojiBlocks.First(block => block.matchModeEmojiBlock.EmojiIndex == emoji));
    }

    public static void SendOffPlain(this GameHost game, int count) => game.SendOff([.. GameHost.Blocks.Where(BlockService.IsPlainBlock).Take(count)]);

    /// <summary>All in one frame, whatever stands in their way.</summary>
    public static void SendOff(this GameHost game, params GameEntity[] blocks)
    {
        foreach (var block in blocks)
        {
            // The flag alone gives no destination, so the block is also sent one step along its
            // first world direction.
            block.isMovedOut = true;
            block.ReplaceMove(block.orientation.Position + block.GetWorldMoveDirections().First());
        }
        game.Frames();
    }

    public static void AwaitMainTrack(this GameHost game)
    {
        game.Until(() => LevelService.IsOnMainTrack);
        game.Seconds(3);
    }
}
