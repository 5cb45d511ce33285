/*
 * Brings a puzzle piece into a normal level and awards it when its turn comes.
 * PlacePuzzlePieceSystem puts the piece among the blocks once CameraReset is removed, and the
 * piece holds the level. CreatePuzzlePopUpSystem reacts to the start of its turn, gives the piece
 * to the player and opens the popup, or releases the level if no piece is left to give. When that
 * popup ends, a completed pack gets a popup of its own.
 */
using Dravik.Levels.Kinds;
using Dravik.Levels.Objects;
using Dravik.Meta.Jigsaws.Views;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.Jigsaws;

/// <summary>A level that pays a piece has it among its blocks, and ends with the piece's popup.</summary>
public sealed class DravikPuzzleFeature : Feature
{
    public DravikPuzzleFeature(Contexts contexts)
    {
        Add(new PlacePuzzlePieceSystem(contexts));
        Add(new CreatePuzzlePopUpSystem(contexts));
    }
}

public sealed class PlacePuzzlePieceSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    public const string View = "Dravik PuzzleBlock";

    /// <summary>
    /// Destroyed pieces do not count, so one that is on its way out does not block the next.
    /// </summary>
    readonly Group<GameEntity> pieces = contexts.game.GetGroup(GameMatcher.DravikPuzzlePiece.NoneOf(GameMatcher.Destroyed));

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CameraReset.Removed());

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (game is not { isPuzzlePieceReady: true, hasLevelType: true, levelType.Value: LevelType.Normal }) return;
        // A piece already in place, a level without blocks or a piece already taken each stop the
        // placing.
        if (pieces.Count > 0 || BlockService.GetBlockAmount(contexts) == 0 || PuzzleService.LevelPiece.IsTaken) return;
        var piece = game.CreateLevelObject(ObjectCells.TakeOutermost(game, "puzzle piece") ?? ObjectCells.TakeOutside(game), View, holdsLevel: true);
        piece.isDravikPuzzlePiece = true;
        piece.AddTurnDelay(contexts.config.level.WinAnimationDuration);
    }
}

/// <summary>With its turn the piece is the player's; the popups only show that.</summary>
public sealed class CreatePuzzlePopUpSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.TurnStarted);

    /// <summary>
    /// Other entities have turns too, so only living puzzle pieces pass.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity is { isDravikPuzzlePiece: true, isDestroyed: false };

    protected override void Execute(List<GameEntity> pieces)
    {
        // The placing system adds no piece while another exists, so the first is enough.
        var (game, inLevel) = (contexts.game, pieces[0]);
        var pending = new JigsawPiece(game.puzzlePieceReward.Value, game.puzzlePieceReward.Piece);
        // The promised piece may have been won elsewhere since; then a random one takes its place.
        if ((PuzzleService.IsMissing(pending) ? pending : PuzzleService.GetRandomPieceToReward()) is not { } piece)
        {
            // The piece was created to hold the level, which could not go on without this.
            inLevel.ReleaseLevel();
            return;
        }
        var popup = inLevel.OpenOwnPopup(PuzzleUiPopupView.Asset, () => CelebratePack(inLevel, piece.Puzzle.PackIndex), isPooled: true);
        PuzzleService.WinIn(popup, piece, game.puzzlePieceUnlockTracking.UnlockLocation, game.puzzlePieceUnlockTracking.UnlockMethod);
        game.ReplaceLastClaimedPuzzle(piece.Puzzle);
        PuzzleService.LevelPiece.Take();
    }

    /// <summary>A level that is crowded with popups leaves this one to the next.</summary>
    void CelebratePack(GameEntity inLevel, int pack)
    {
        const string Asset = PuzzleCollectionCompletePopupView.Asset;
        // Asked only after the popup, when the new piece already counts towards the pack.
        if (!PuzzleService.IsPackComplete(pack)) return;
        if (contexts.game.isPopupShareSpent) PopupQueue.Add(Asset, () => OfPack(contexts.game.CreateGamePopup(Asset)));
        else OfPack(inLevel.OpenOwnPopup(Asset));

        GameEntity OfPack(GameEntity popup)
        {
            // The component wants a puzzle as well as a pack, so it gets place 0.
            popup.AddSelectedPuzzle(new(pack, 0));
            return popup;
        }
    }
}
