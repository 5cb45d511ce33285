using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Levels.Categories;
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>The player gets on, and the main track leaves no level out.</summary>
sealed class Milestones
{
    /// <summary>Acts without a block that leaves: more than any stroll through the menus takes.</summary>
    const int Patience = 2500;

    /// <summary>Acts for one level of the main track, with all detours.</summary>
    const int LongestWay = 60_000;

    /// <summary>Frames in which a level can still be picked in a menu that is closing.</summary>
    const int MenuFade = 60;

    Group<GameEntity>? blocks;
    int level, front, left, leftBefore, actsWithoutMove, actsOnLevel, framesSinceMenu;
    bool isWon, isJustWon;

    /// <summary>Of the main track, each counted once.</summary>
    public int LevelsWon { get; private set; }

    /// <summary>Nothing has moved for a while.</summary>
    public bool IsInDoubt => actsWithoutMove > 100;

    static GameContext Game => GameHost.Contexts.game;

    /// <summary>A won level counts before the next one has begun.</summary>
    static bool IsWon => Game.isLevelComplete && LevelService.IsOnMainTrack && !LevelService.IsMainLevelRequested;

    public void Open()
    {
        Game.GetGroup(GameMatcher.MovedOut).OnEntityAdded += _ => actsWithoutMove = 0;
        blocks = Game.GetGroup(BlockService.BlockMatcher);
        (level, front, isWon) = (LevelService.CompletedLevels, LevelListPlayer.Front, false);
    }

    public void CheckFrame()
    {
        if (LevelService.IsOnMainTrack && !LevelService.IsStarting) (leftBefore, left) = (left, LevelService.IsOver ? int.MaxValue : blocks!.Count);
        var now = LevelService.CompletedLevels;
        if (now != level && framesSinceMenu > MenuFade && now != level + (isWon ? 1 : 0)) throw new XunitException($"Level {now + 1} follows on level {level + 1}, won: {isWon}.");
        isJustWon = IsWon && !isWon;
        if (isJustWon && !LevelService.IsReplay) (LevelsWon, actsOnLevel) = (LevelsWon + 1, 0);
        if (now != level) front = LevelListPlayer.Front;
        (level, isWon, framesSinceMenu) = (now, IsWon, GameHost.Contexts.gameState.isPause || ModalService.HasModal<LevelCategoriesUiView>() ? 0 : framesSinceMenu + 1);
    }

    public void CheckAct()
    {
        if (++actsWithoutMove > Patience || ++actsOnLevel > LongestWay) throw new XunitException($"The player doesn't get on.\n{AutoPlayer.Describe()}");
    }

    public void CheckStart()
    {
        // A win is stored a frame later, with its coins.
        var expected = isJustWon && LevelService.CompletedLevels == level ? level : level + (isWon ? 1 : 0);
        if (LevelService.CompletedLevels != expected) throw new XunitException($"A start leads to level {LevelService.CompletedLevels + 1}, not {expected + 1}.");
        if (expected > level && !LevelService.WasWon(level)) throw new XunitException($"A start leaves level {level + 1} open behind the player.");
        if (LevelCheck.FindFault(LevelInPlay.Blocks) is { } fault)
            throw new XunitException($"A start leads to level {LevelService.CompletedLevels + 1}, which can't be won: {fault}\n{AutoPlayer.Describe()}");
        // The level is stored a frame later, and one that is held at its end keeps a last block.
        if (expected == level && GameHost.Blocks.Length > Math.Max(1, Math.Max(left, leftBefore)))
            throw new XunitException($"A start brings {GameHost.Blocks.Length} blocks where {left} were left.");
        if (LevelListPlayer.Front < front) throw new XunitException($"A start forgets that level {LevelListPlayer.Front + 1} was won.");
    }
}
