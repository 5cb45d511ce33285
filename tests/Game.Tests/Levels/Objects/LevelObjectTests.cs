/*
 * Puts objects on small boards and checks which cells they get, when taps reach them and how they
 * hold up the end of a level. ObjectCells picks a cell, Place creates an entity there with the
 * Prize view, and ViewOf leads back to that view and its counters. Once the blocks are gone, each
 * object that holds the level has its turn: it presents itself, opens a popup and drops away when
 * that ends. The level completes after the last of them.
 */
using System.Numerics;
using Dravik.App.MainMenu;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Maths;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Levels.Objects;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.CameraRig;
using Dravik.Tests.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Xunit;
using static Dravik.Puzzle.Blocks.BlockType;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Levels.Objects;

public sealed class LevelObjectTests
{
    const string Popup = "GameMechanicsTutorialLinkedBlocks";

    /// <summary>
    /// Builds a new scene object with each call, so counters are not shared between entities. The
    /// collider is handed to the view because a tap needs something to hit.
    /// </summary>
    static readonly Blueprint prize = new("Prize", () =>
    {
        var view = new SceneObject("Prize").Add<Prize>();
        view.Collider = view.SceneObject.Add<BoxCollider>();
        return view.SceneObject;
    });

    sealed class Prize : LevelObjectView
    {
        public int Taps, Turns;

        /// <summary>
        /// The drop is passed along as the popup's ending, not called here, so the object stays and
        /// goes on holding the level while its popup is open.
        /// </summary>
        public override void OnTurnStarted(GameEntity entity)
        {
            Turns++;
            Present(0.5f, 0.5f);
            entity.OpenOwnPopup(Popup, () => DropAway(0.5f));
        }

        protected override void OnTapped() => Taps++;
    }

    /// <summary>
    /// Unwraps the result of a cell search, so a search that found nothing fails the test at once
    /// with an exception.
    /// </summary>
    static GameEntity Place(Vector3Int? cell) => Game.CreateLevelObject(cell!.Value, prize, holdsLevel: true);

    static Prize ViewOf(GameEntity entity) => (Prize)entity.view.Value;

    [Fact]
    public void Objects_take_the_outermost_free_cells_and_keep_apart()
    {
        using var board = new Board(At(0, 0, 0, Static1X1), At(2, 2, 2, Static1X1));
        // These are the three free neighbours of the block at the origin. Each is filled before
        // the next search, so every answer depends on the objects placed so far. Afterwards the
        // outermost search finds nothing, while TakeFirst still accepts (0, 1, 1) between two of
        // them.
        Vector3Int[] expected = [new(0, 0, 1), new(0, 1, 0), new(1, 0, 0)];
        foreach (var cell in expected) Assert.Equal(cell, Place(ObjectCells.TakeOutermost(Game)).position3.Value);
        Assert.Null(ObjectCells.TakeOutermost(Game));
        Assert.Equal(new(0, 1, 1), ObjectCells.TakeFirst(Game));
        Assert.Equal(2, GameHost.Blocks.Length);
    }

    [Fact]
    public void Without_a_free_cell_only_a_plain_block_in_nobodys_way_makes_room()
    {
        using var board = new Board(At(0, 0, 0, KeyBlock1x1), At(1, 0, 0), At(2, 1, 0, turnsAboutY: 1), At(3, 1, 0), At(5, 5, 0, CoinBlock1x1));
        // The cell returned is the one its plain block has just left. Nothing is placed there, yet
        // the second search moves on to (3, 1, 0). The key and the coin block are not plain and
        // stay.
        Assert.Equal(new(2, 1, 0), ObjectCells.TakeFirst(Game));
        Assert.Equal(new(3, 1, 0), ObjectCells.TakeFirst(Game));
        // The one that is left would hide a side of the key.
        Assert.Null(ObjectCells.TakeFirst(Game));
        // A cell outside needs no block to give way, so this search succeeds even where TakeFirst
        // has nothing left.
        Assert.DoesNotContain(ObjectCells.TakeOutside(Game), BlockService.GetOccupied(board.Contexts));
    }

    [Fact]
    public void The_last_block_is_never_replaced()
    {
        using var board = new Board(At(0, 0, 0), At(1, 0, 0));
        // The first search may use up one of the two blocks. The second has to return null, since
        // a level without blocks would have nothing to play.
        Assert.NotNull(ObjectCells.TakeOutermost(Game));
        Assert.Null(ObjectCells.TakeOutermost(Game));
        Assert.Single(GameHost.Blocks);
    }

    [Fact]
    public void A_tap_reaches_an_object_only_while_nothing_lies_over_it()
    {
        using var game = GameHost.Start(new() { Level = 9 });
        Begin(game, At(0, 0, 0), At(4, 0, 0));
        var entity = Place(new(2, 1, 0));
        game.Seconds(2);
        game.Tap(entity);
        Assert.Equal(1, ViewOf(entity).Taps);

        MainMenuService.Open(GameHost.Contexts);
        game.Frames(2);
        game.Tap(entity);
        // The count stays at 1 because the open menu lies over the object and keeps the second tap
        // from it.
        Assert.Equal(1, ViewOf(entity).Taps);
    }

    [Fact]
    public void Blockers_have_their_turns_one_by_one_and_are_released_however_their_popups_end()
    {
        using var game = GameHost.Start(new() { Level = 9 });
        Begin(game, At(0, 0, 0), At(4, 0, 0));
        var (first, second) = (Place(new(1, 0, 0)), Place(new(2, 0, 0)));
        second.AddTurnDelay(1);
        CameraService.ExecuteZoom(GameHost.Contexts, 2, Vector2.Zero);
        // The pointer is held down while the last blocks go. A turn must wait for its release, as
        // the player may still be turning the camera.
        game.Host.Press();
        game.TakeOut();
        game.Seconds(1);
        Assert.False(first.isTurnStarted);

        game.Host.Release();
        game.Seconds(1);
        var view = ViewOf(first);
        // For its turn the object is brought to the middle of the level, and the zoom set above is
        // taken back to its minimum.
        Assert.True(Vector3.Distance(Game.levelBounds.Value.Center, view.Transform.Position) < 0.01f);
        Assert.Equal(GameHost.Contexts.config.dravik.CameraZoomMin, Game.cameraFieldOfView.Value);

        // Another blocker that comes and goes gives no second turn.
        var passing = Game.CreateEntity();
        passing.isLevelCompleteBlocker = true;
        game.Frames(2);
        passing.Close();
        game.Frames(2);
        Assert.Equal((1, false), (view.Turns, second.isTurnStarted));

        ModalService.CloseAllPopups();
        // The 0.8 seconds are longer than the drop of 0.5 and shorter than the second object's
        // delay of 1, so the first is gone and the second has not begun.
        game.Seconds(0.8);
        Assert.Equal((false, false), (first.isEnabled, second.isTurnStarted));
        game.Until(() => second.hasOwnPopup);
        game.Await(Popup);
        game.Seconds(1);
        // The first popup was closed from outside and this one by its button. Both ways must
        // release the object, or the level would never complete.
        game.Click("ContinueButton");
        game.Until(() => Game.isLevelComplete);
    }

    [Fact]
    public void A_new_start_takes_stage_and_popup_away_with_the_object()
    {
        using var game = GameHost.Start(new() { Level = 9 }).Play();
        var entity = Place(ObjectCells.TakeOutside(Game));
        game.TakeOut();
        game.Until(() => entity.hasOwnPopup);
        game.Seconds(1);
        Assert.False(CameraService.CanTurn(GameHost.Contexts));

        // Starting anew in the middle of a turn must remove the popup, free the camera and bring
        // back the pause button. The vanished object must not count as a finished turn either,
        // which would complete the new level.
        LevelService.StartCurrentLevel();
        game.Seconds(2);
        Assert.False(ModalService.HasAnyModalUi || Game.isLevelComplete);
        Assert.True(CameraService.CanTurn(GameHost.Contexts));
        Assert.NotNull(GameHost.Find("PauseButton"));
    }

    [Fact]
    public void A_covered_block_stops_others_until_it_is_taken()
    {
        using var game = GameHost.Start(new() { Level = 9 });
        var blocks = Begin(game, At(0, 0, 0, turnsAboutY: 1), At(1, 0, 0));
        var key = Game.CreateLevelObjectOver(blocks[1], prize);
        game.Seconds(2);
        game.Tap(key);
        Assert.Equal(1, ViewOf(key).Taps);
        Assert.False(blocks[1].IsPlainBlock());
        // The first block would move right into the covered one, so the move fails until
        // TakeCoveredBlock clears the way. With bumpOnFail off, the failed try plays no bump.
        Assert.False(BlockService.TryMove(GameHost.Contexts, blocks[0], Vector3Int.Right, bumpOnFail: false));

        key.TakeCoveredBlock();
        Assert.True(BlockService.TryMove(GameHost.Contexts, blocks[0], Vector3Int.Right, bumpOnFail: false));
    }
}
