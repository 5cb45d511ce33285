/*
 * Shows all puzzle packs in a scrolling list, with progress and reward, and leads from a small
 * puzzle to its large popup. Opening creates a pooled screen; Link walks the pack entities and
 * gives each to a card, which in turn gives its puzzles to tiles. Cards and tiles are kept in
 * lists and filled again when the view is linked again, so the Show methods have to overwrite
 * everything an earlier call left behind.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Jigsaws.Views;

/// <summary>The collection: every pack with its puzzles and its skin.</summary>
public sealed class PuzzleScreenView : ModalUiScreen
{
    public Transform PuzzleParent;

    readonly List<PuzzleUiView> packs = [];

    static bool ShowsSkins => Contexts.sharedInstance.config.dravik.SkinImagePuzzles;

    public static void Open() => Contexts.sharedInstance.game.CreateGameScreen(ShowsSkins ? "SkinPuzzlesScreen" : "PuzzlesScreen", isPooled: true);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.isGameUiIgnoreModal = true;
        foreach (var (place, pack) in contexts.game.GetGroup(GameMatcher.PuzzlePackData).Index())
        {
            // Places count up from 0, so this is true just when a card is lacking: with two cards
            // kept, place 2 adds the third and places 0 and 1 are reused.
            if (place == packs.Count) packs.Add(Assets.Instantiate<PuzzleUiView>(ShowsSkins ? "SkinPuzzleUiView" : "PuzzleUiView", PuzzleParent));
            packs[place].Show(pack);
        }
    }
}

/// <summary>One pack.</summary>
public sealed class PuzzleUiView : Component
{
    public UiLabel PuzzlePackTitle;
    public Transform PuzzleParent;
    public UiImage RewardIcon;
    public UiImage SkinClaimedIcon;
    public UiLabel RewardText;
    public ProgressBar Found;

    public List<PuzzleUi> Puzzles { get; } = [];

    public void Show(GameEntity pack)
    {
        var (game, data) = (Contexts.sharedInstance.game, pack.puzzlePackData.Value);
        // Sorted by index, so that a tile keeps its place in the pack whatever order the lookup
        // gives.
        var puzzles = game.GetEntitiesWithPuzzleIndex(pack.puzzlePack.Value).OrderBy(puzzle => puzzle.puzzleIndex.PuzzleIndex).ToList();
        foreach (var (place, puzzle) in puzzles.Index())
        {
            if (place == Puzzles.Count) Puzzles.Add(Assets.Instantiate<PuzzleUi>("PuzzleUi", PuzzleParent));
            Puzzles[place].Show(puzzle);
        }
        PuzzlePackTitle.LocalizeTextKey = data.Title;
        // The mean number of pieces found, as a share of a full puzzle: puzzles with 3 and 6
        // pieces give 4.5 / PieceCount. The pack needs at least one puzzle, since Average throws
        // on an empty list.
        Found.Value = (float)puzzles.Average(puzzle => puzzle.puzzleState.Value.Length) / PuzzleData.PieceCount;
        var skin = game.GetEntityWithSkinId(data.RewardSkinName);
        // False as well when no skin entity has this name; the icon is then empty and the text is
        // the one for a reward still to be won.
        var isWon = skin is { isSkinUnlocked: true };
        (RewardIcon.Sprite, SkinClaimedIcon.Alpha) = (skin?.skinData.Value.Icon, isWon ? 1 : 0);
        SkinClaimedIcon.SceneObject.SetActive(isWon);
        RewardText.LocalizeTextKey = isWon ? Localization.KeySkinProgressUnlockedLabel : Localization.KeyPuzzleScreenCollectionRewardText;
    }
}

/// <summary>A small puzzle; a click shows it large.</summary>
public sealed class PuzzleUi : Component
{
    public BareButton Button;
    public JigsawView Puzzle;
    public Tag Count;

    public void Show(GameEntity puzzle)
    {
        Puzzle.Setup(puzzle);
        Count.Show(puzzle.isPuzzleCompleted ? null : $"{puzzle.puzzleState.Value.Length}/{PuzzleData.PieceCount}");
        // A tile can be shown more than once. Without this, one click would open a popup for each
        // earlier call too.
        Button.RemoveAllClickListeners();
        Button.AddClickListener(_ => Contexts.sharedInstance.game.CreateGamePopup(PuzzleUiPopupView.Asset).AddSelectedPuzzle(PuzzleService.IndexOf(puzzle)));
    }
}
