/*
 * Runs the puzzle collection as a list of systems over puzzle and pack entities. At the start the
 * configured packs become entities and their stored progress is loaded, which sets PuzzleState and
 * PuzzleCompleted. Those changes then drive the reactive systems: one decides the pending piece of
 * a level, another unlocks a pack's skin once its puzzles are complete. The systems share
 * isPuzzlePieceReady, which says whether the current level has a piece to give. With
 * PuzzleFeatureEnabled off, no piece is decided and the locked puzzle skins are removed.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Rank;
using Dravik.Meta.Skins;

namespace Dravik.Meta.Jigsaws;

/// <summary>The player collects pictures, piece by piece; a full pack of them is a skin.</summary>
public sealed class PuzzleFeature : Feature
{
    public PuzzleFeature(Contexts contexts)
    {
        Add(new InitializePuzzlesSystem(contexts));
        Add(new Stored<PuzzleIndexData>("Dravik.Puzzle.Claimed.Last.Puzzle").In<LastClaimedPuzzleComponent>(contexts));
        // It stands before PuzzlePieceAvailableSystem, so that in one pass it reads
        // isPuzzlePieceReady before that is decided anew.
        Add(new CountSkippedPiecesSystem(contexts));
        Add(new Stored<int>("Dravik.Puzzle.SkippedLevels", 0, count => count >= 0).In<PuzzleSkippedLevelCountComponent>(contexts));
        Add(new PuzzlePieceAvailableSystem(contexts));
        Add(new UnlockPackSkinSystem(contexts));
        Add(new HidePuzzleUnlockableSkinsSystem(contexts));
    }
}

public sealed class InitializePuzzlesSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var (game, config) = (contexts.game, contexts.config.dravik);
        foreach (var (index, pack) in (config.SkinImagePuzzles ? config.SkinImagePuzzlePacks : config.PuzzlePacks).Index()) Create(index, pack);
        // Draw falls back to coins when no piece is missing; the cast then yields null, so the box
        // gets no piece reward.
        if (config.PuzzleFeatureEnabled) game.ReplaceMysteryBoxPieces(() => PuzzleReward.Draw(MysteryBoxService.Instance.GetCoinReward()) as PuzzleReward);
    }

    void Create(int packIndex, PuzzlePack data)
    {
        // A missing skin is just logged: the pack is created all the same, and
        // UnlockPackSkinSystem later finds nothing to unlock.
        if (contexts.game.GetEntityWithSkinId(data.RewardSkinName) == null)
            Log.Error($"The pack \"{data.Name}\" promises \"{data.RewardSkinName}\", which is no skin");
        var pack = contexts.game.CreateEntity();
        pack.AddPuzzlePack(packIndex);
        pack.AddPuzzlePackData(data);
        foreach (var (index, picture) in data.Puzzles.Index())
        {
            var puzzle = contexts.game.CreateEntity();
            puzzle.AddPuzzleIndex(packIndex, index);
            puzzle.AddPuzzleData(picture);
            // Load comes after AddPuzzleIndex, because the storage keys are built from that index.
            PuzzleUserData.Load(puzzle);
        }
    }
}

/// <summary>Decides whether the level pays a piece, and which. A level that is played again pays none.</summary>
public sealed class PuzzlePieceAvailableSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// A changed PuzzleState triggers too: a piece won elsewhere may be the pending one, so the
    /// choice is made again.
    /// </summary>
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind, GameMatcher.PuzzleState);

    protected override bool Filter(GameEntity entity) => contexts.config.dravik.PuzzleFeatureEnabled;

    protected override void Execute(List<GameEntity> entities)
    {
        var (config, level) = (contexts.config.dravik, LevelService.CompletedLevels);
        // CompletedLevels counts from 0 and the interval sequence is asked for the level's number
        // from 1: with 4 levels completed, number 5 is tested.
        var pays = !LevelService.WasWon(level) && (level + 1).IsInIntervalSequence(config.PieceCollectStart, config.PieceCollectStartInterval);
        // A level that doesn't pay skips the draw. The draw sets the flag itself when it succeeds,
        // so it is cleared here for both other cases: no pay, or no piece missing.
        if (!pays || !PuzzleService.TryRewardRandomPuzzlePiece(PuzzleService.LevelLocation, PuzzleService.Free)) contexts.game.isPuzzlePieceReady = false;
    }
}

public sealed class CountSkippedPiecesSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> left = contexts.game.GetGroup(GameMatcher.DravikPuzzlePiece.NoneOf(GameMatcher.Destroyed, GameMatcher.DravikCollected));

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override bool Filter(GameEntity entity) => entity.isLevelComplete;

    /// <summary>
    /// With a count of 2, a level that ends with its piece still uncollected makes it 3; a
    /// collected piece, or a level without one, sets it back to 0.
    /// </summary>
    protected override void Execute(List<GameEntity> entities) =>
        contexts.game.ReplacePuzzleSkippedLevelCount(contexts.game.isPuzzlePieceReady && left.Count > 0 ? contexts.game.puzzleSkippedLevelCount.Value + 1 : 0);
}

/// <summary>A pack's skin comes with its last piece, wherever that is from; also at the start, if the game ended in between.</summary>
public sealed class UnlockPackSkinSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.PuzzleCompleted);

    /// <summary>
    /// The pack is checked as a whole, so the puzzle that completes it passes, in whatever order
    /// the puzzles were finished.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity.isPuzzleCompleted && PuzzleService.IsPackComplete(entity.puzzleIndex.PackIndex);

    protected override void Execute(List<GameEntity> puzzles)
    {
        // Several puzzles of one pack may arrive together; setting the flag again changes nothing.
        // A skin marked as destroyed is left alone.
        foreach (var pack in puzzles.Select(PuzzleService.PackOf))
            if (contexts.game.GetEntityWithSkinId(pack.RewardSkinName) is { isDestroyed: false } skin) skin.isSkinUnlocked = true;
    }
}

/// <summary>Without the collection its skins can't be won; who has one keeps it among the others.</summary>
public sealed class HidePuzzleUnlockableSkinsSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        if (contexts.config.dravik.PuzzleFeatureEnabled) return;
        foreach (var skin in SkinService.GetSkins(skin => skin.skinUnlockType.Value == SkinUnlockType.Puzzle))
        {
            // Under the type Money an owned skin no longer depends on the collection.
            if (skin.isSkinUnlocked) skin.ReplaceSkinUnlockType(SkinUnlockType.Money);
            else skin.isDestroyed = true;
        }
    }
}

/// <summary>
/// Takes the puzzle at the head of <c>PuzzleUnlockSequence</c> out of it once that changes. It is in no list: this game gives
/// its pieces without a sequence.
/// </summary>
public sealed class UpdateUnlockSequenceSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.PuzzleState);

    /// <summary>
    /// Changes before isGameReady is set don't count, so loading the stored states then takes
    /// nothing from the sequence.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity.hasPuzzleData && contexts.app.isGameReady && contexts.game.hasPuzzleUnlockSequence;

    protected override void Execute(List<GameEntity> puzzles)
    {
        // An empty sequence doesn't match. One name at most leaves per run, even if several
        // puzzles changed, and any change of its state is enough, not just its completion.
        if (contexts.game.puzzleUnlockSequence.Value is [var first, .. var rest] && puzzles.Exists(puzzle => puzzle.puzzleData.Value.Name == first))
            contexts.game.ReplacePuzzleUnlockSequence(rest);
    }
}
