/*
 * Builds the puzzle interface in code: the collection screen, its pack cards and small tiles, the
 * large puzzle popup and the popup for a finished pack. A Blueprint method makes the objects and
 * hands the parts that change later to the fields of a view; the view fills in texts, pictures and
 * progress when it is shown. The Blueprint names are the strings by which the views ask for these
 * objects, so both sides must change together. The small tile and the large popup share one board
 * builder, which scales the same puzzle to the size it is given.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Jigsaws.Views;

public static class JigsawsLayout
{
    /// <summary>
    /// Three tiles of 292 make 876, so a tile shows the board at a third of its popup size.
    /// </summary>
    const float TileSize = 292, BoardSize = 876;

    /// <summary>It is there once the collection has opened.</summary>
    public static TileButton OpensPuzzles(this TileButton button) =>
        button.Named("PuzzleButton").Clicking(PuzzleScreenView.Open).Catching(PuzzleReward.Particles).ShownWhile(PuzzleService.IsCollectionOpen);

    /// <summary>
    /// One builder serves both names; PuzzleScreenView.Open picks between them by the
    /// SkinImagePuzzles setting.
    /// </summary>
    [Blueprint("PuzzlesScreen")]
    [Blueprint("SkinPuzzlesScreen")]
    static SceneObject Collection()
    {
        var screen = Build.Screen(out PuzzleScreenView view, "Puzzle.Screen.Header");
        // PuzzleScreenView.Link puts the pack cards under this rect, so it has to be the one that
        // scrolls.
        view.PuzzleParent = screen.Scroll(32, new(48, 48, 8, 48)).Rect;
        return screen;
    }

    [Blueprint("PuzzleUiView")]
    [Blueprint("SkinPuzzleUiView")]
    static SceneObject Pack()
    {
        var root = new SceneObject("Pack", ui: true);
        var view = root.Add<PuzzleUiView>();
        root.Rect.Grow();
        var card = new Box(root, Surface.Screen).LineUp<VerticalLayout>(0, default).Section(20, 30);
        var head = card.Row(20);
        head.Rect.Grow();
        var words = head.Column(4);
        words.Rect.Grow();
        view.PuzzlePackTitle = words.Heading(size: 54).Fitted().FromLeft();
        view.RewardText = words.Text(size: 32).Fitted().FromLeft();
        view.Found = head.ProgressBar(200, 28, Palette.Orange);
        var prize = head.Area(132, 132);
        prize.Layer("Plate", Shapes.Panel, Palette.Orange.Pale());
        view.RewardIcon = prize.Picture((Picture?)null, 112).At(0.5f, 0.5f);
        view.SkinClaimedIcon = prize.IconTile("Check", Palette.Green, 52, out _).At(1, 1, 12, 12);
        // Starts empty: PuzzleUiView.Show adds the tiles. A full row is 3 * 292 + 2 * 24 = 924
        // wide.
        view.PuzzleParent = card.Grid(TileSize, TileSize, columns: 3, spacing: 24).Rect;
        return card;
    }

    [Blueprint("PuzzleUi")]
    static SceneObject Tile()
    {
        var tile = Build.Part(out PuzzleUi view, TileSize, TileSize);
        view.Button = tile.BareButton(TileSize, TileSize).At(0.5f, 0.5f).Named("PuzzleTile");
        // The jigsaw and the count go onto the face of the button, so they belong to what is
        // pressed.
        var face = Box.On(view.Button.Face);
        view.Puzzle = face.Jigsaw(TileSize);
        view.Count = face.Tag(Palette.Ink, height: 46).Hanging(0.5f, 0);
        return tile;
    }

    [Blueprint(PuzzleUiPopupView.Asset)]
    static SceneObject Popup()
    {
        // PuzzleUiPopupView.Link switches UiPopup.BackButton on or off without a null check, so
        // this popup has to have one.
        var stage = Build.Stage(out PuzzleUiPopupView view, Palette.Blue, canClose: true);
        var heading = stage.Column(4);
        view.PuzzleTitle = heading.Title(size: 88).Size(936, 116).Fitted();
        view.Subtitle = heading.Text(size: 52);

        // The card is 876 + 48 = 924 square, which leaves 24 on each side of the centred board.
        var frame = stage.Card(BoardSize + 48, BoardSize + 48);
        view.Puzzle = frame.Jigsaw(BoardSize);
        // The jigsaw gets the same emitter that is set up here, so changes to sparks show up in
        // its fitting effect.
        var sparks = view.Puzzle.FitParticles = frame.PaperBurst().At(0.5f, 0.5f);
        sparks.Picture = Picture.Find("Twinkle");
        sparks.Colors = [Palette.White, Palette.Yellow];
        sparks.Size = new(36, 80);
        sparks.Spread = 180;
        sparks.Burst = 28;
        sparks.Speed = new(300, 900);
        sparks.Gravity = 300;
        sparks.Life = new(0.5f, 1);

        var below = stage.Area(900, 320);
        var prize = below.Pill(132, 20, new(48, 0));
        // The width follows the content, since the length of the label and the amount differ; for
        // that the label below must not wrap.
        prize.Rect.At(0.5f, 1).SceneObject.Add<FitContent>().Width = true;
        view.RewardCanvas = prize.SceneObject.Add<CanvasGroup>();
        // The pill shares its area with the buttons and stays there at alpha 0, so it must let
        // taps through.
        view.RewardCanvas.BlocksRaycasts = false;
        prize.Text("Puzzle.Screen.PuzzleReward.Text", 42).Label.Wraps = false;
        prize.Picture("Coin", 72);
        view.RewardCurrencyText = prize.Heading(size: 60);

        var buttons = below.Column(28);
        buttons.Rect.Size(900, 320).At(0.5f, 1);
        // Both buttons get a Rising box of their own, because PuzzleUiPopupView.Enter plays the
        // entrance of a button's parent. With a shared parent they could not come in at different
        // times.
        view.OpenButton = Box.Glint(buttons.Rising(at: 0).VideoButton("Puzzle.Screen.OpenButton").Size(700, 160));
        view.ContinueButton = buttons.Rising(at: 0).Button("Puzzle.Screen.Continue").Small(480, 132).OnEscape();
        // Stays out of sight until PuzzleUiPopupView.ShowCurrencyReward has coins to pay.
        view.CurrencyView = stage.HeaderCoins(hides: true);
        return stage;
    }

    [Blueprint(PuzzleCollectionCompletePopupView.Asset)]
    static SceneObject PackComplete()
    {
        var stage = Build.Stage(out PuzzleCollectionCompletePopupView view, Palette.Purple);
        var heading = stage.Column(4);
        heading.Title("Puzzle.CollectionComplete.Header", 88).Size(936, 116).Fitted();
        view.PackTitle = heading.Text(size: 52);
        view.PuzzleParent = stage.Grid(TileSize, TileSize, columns: 3, spacing: 24).Rect;
        // The gift box covers the skin. A reveal with a cover makes
        // PuzzleCollectionCompletePopupView.Show wait longer before the button enters.
        view.Reveal = stage.RewardReveal(360, cover => cover.GiftBox(Palette.Orange));
        view.Reveal.Label.Size = 72;
        view.ContinueButton = stage.Rising(at: 0).Button("Puzzle.Screen.Continue").OnEscape();
        return stage;
    }

    /// <summary>
    /// Builds a square board centred in the box. The layers go in from back to front: pattern,
    /// pieces, complete picture and the gleam over them.
    /// </summary>
    static JigsawView Jigsaw(this Box box, float size)
    {
        var board = box.Area(size, size);
        var view = board.SceneObject.Add<JigsawView>().At(0.5f, 0.5f);
        view.Pattern = board.Layer("Pattern", null);
        var pieces = board.Sheet("Pieces");
        // A piece picture spans its cell and a margin on both sides, as a share of the cut's whole
        // side. Neighbouring pictures therefore overlap by their margins.
        var pieceSize = size * (JigsawCut.Cell + 2 * JigsawCut.Margin) / JigsawCut.Side;
        // Makes PieceCount empty pictures, all in the centre; JigsawView gets them in index order.
        view.Pieces = [.. Enumerable.Range(0, PuzzleData.PieceCount).Select(_ => pieces.Picture((Picture?)null, pieceSize).At(0.5f, 0.5f))];
        view.CompleteImage = board.Layer("Complete", null);
        view.Gleam = Box.Shine(board.Rect, round: 0);
        var shine = Contexts.sharedInstance.config.dravik.ShineMaterial;
        // The stripe's width is a share of the board and its height three times the board: 2628
        // for a board of 876.
        view.Gleam.Stripe.SizeDelta = new(size * shine.Width, size * 3);
        view.Gleam.Stripe.SceneObject.Get<UiImage>()!.Color = shine.Color;
        return view;
    }
}
