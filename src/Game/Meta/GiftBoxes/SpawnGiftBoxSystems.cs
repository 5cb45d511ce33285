/*
 * Places gift boxes among the blocks, with one system for levels that have just been set up and
 * one for endless layers. Both leave the level alone while a box exists, and both take a cell from
 * ObjectCells before GiftBoxService makes the box. The first reacts when CameraReset is removed,
 * the second when a layer is created.
 */
using Dravik.Levels.Objects;
using Dravik.Meta.Modes;
using Dravik.Meta.Modes.Match;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.GiftBoxes;

/// <summary>Puts the box into a level that has just been set up.</summary>
public sealed class SpawnGiftBoxSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CameraReset.Removed());

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (GiftBoxService.GetGiftBoxes(game).Count > 0 || BlockService.GetBlockAmount(contexts) == 0 || !GiftBoxService.IsGiftBoxLevel(contexts)) return;
        // Forcing boxes lifts only this check; the conditions above still hold.
        if (GiftBoxService.LevelBox.IsTaken && !game.isGiftBoxForceEnabled) return;
        // Overlapping blocks cancel the box. Otherwise an outermost cell is preferred, and a cell
        // outside is taken when there is none.
        if (ObjectCells.DoBlocksOverlap(game)) Log.Warn("overlapping blocks. Spawning gift box cancelled");
        else GiftBoxService.CreateGiftBox(game, ObjectCells.TakeOutermost(game, "gift box") ?? ObjectCells.TakeOutside(game), setupLevelCompleteBlocker: true);
    }
}

/// <summary>One box at a time waits in the next layer that is due for one, as soon as that layer exists.</summary>
public sealed class SpawnEndlessGiftBoxSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessLayerCreated);

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        var (boxes, isMatchMode) = (GiftBoxService.GetGiftBoxes(game).Count, MatchModeService.IsMatchModeActive());
        if (boxes > 0 || !game.isChallengeEndless || isMatchMode)
        {
            Log.Info($"{boxes} existing giftBoxes, challenge endless={game.isChallengeEndless}, Match Mode = {isMatchMode}");
            return;
        }
        if (FindDueLayer(game) is not { } due) return;
        // FindDueLayer counts from the start of the run, while cells are looked up from the layers
        // still standing: due layer 12 with 9 cleared is layer 3.
        var layer = due - game.endlessClearedLayers.Value;
        // Without a free cell nothing is spawned, and the next created layer starts the search
        // again.
        if (ObjectCells.TakeInLayer(game, layer, "giftbox") is not { } cell) return;
        GiftBoxService.CreateGiftBox(game, cell, setupLevelCompleteBlocker: false, layer: layer).isTapToCollect = true;
        Log.Info($"Spawned GiftBox in Position {cell} (AbsoluteLayer={due} relativeLayer={layer})");
    }

    int? FindDueLayer(GameContext game)
    {
        var config = contexts.config.dravikGiftBox;
        // Forced boxes use start 0 and interval 2 in place of the configured values. The -1 below
        // stands for no earlier box.
        var (start, interval) = game.isGiftBoxForceEnabled ? (0, 2) : (config.EndlessLayerStart, config.EndlessLayerInterval);
        return EndlessService.FindDueLayer(game, start, interval, game.hasLastGiftBoxEndlessLayer ? game.lastGiftBoxEndlessLayer.Value : -1);
    }
}
