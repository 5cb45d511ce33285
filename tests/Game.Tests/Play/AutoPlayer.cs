using System.Numerics;
using Dravik.App.Audio;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.Modes;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Meta.MiniGames;
using Dravik.Tests.Meta.Modes;
using Dravik.Ui.Modals;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Dravik.Util.Collections;
using Dravik.Util.Geometry;

namespace Dravik.Tests.Play;

/// <summary>
/// Somebody in a hurry: taps the blocks that can leave, clicks whatever button comes up, and now and then does
/// something careless. Knows the rules, but has only pointer and keys to play with.
/// </summary>
sealed class AutoPlayer(GameHost game, Random random)
{
    static readonly Key[] arrows = [Key.Left, Key.Right, Key.Up, Key.Down];
    static readonly string[] shortestWay =
    [
        "ClaimRewardButton", "ClaimButton", "CollectButton", "SpinButton", "GetGiftFreeButton", "FreeButton", "LoseSkinButton", "LoseGiftButton",
        "ContinueButton", "NextButton", "DeclineButton", "CancelButton", "DismissButton", "CloseButton", "BackButton", "PlayButton",
    ];
    static readonly string[] leadingOn = ["PlayButton", "ContinueButton", "ClaimRewardButton", "ClaimButton", "CollectButton", "NextButton", "DeclineButton", "DismissButton", "CloseButton", "BackButton"];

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

    public static bool MustWait => BlockService.CanUserInteract(GameHost.Contexts, Game.GetGroup(GameMatcher.FadingIn).Count);

    void ClickOn()
    {
        var buttons = Buttons().Where(button => button is not UiButton { Style: UiButtonStyle.Reward } && IsSeen(button.Transform)).ToArray();
        if (Game.hasChestGameCollectedKeys && Game.chestGameCollectedKeys.Value > 0 && buttons.FirstOrDefault(button => button.SceneObject.GetInParents<ChestGamePopupView>()?.Chests.Contains(button) == true) is { } chest)
            Note("opens a chest", () => game.Click(PlaceOf(chest)));
        else if (shortestWay.Select(name => buttons.FirstOrDefault(button => button.SceneObject.Name == name)).FirstOrDefault(button => button != null) is { } next)
            Note($"clicks {next.SceneObject.Name}", () => game.Click(PlaceOf(next)));
        else Note($"waits before {string.Join(", ", buttons.Select(button => button.SceneObject.Name))}", () => { });
        // A click beside the buttons hurries the level's last card.
        if (ModalService.HasPopup<LevelCompletePopupView>()) game.Click(Corner);
        game.Frames(6);
    }

    static bool IsSeen(Transform? part) => part == null || part.SceneObject.Get<CanvasGroup>() is not { Alpha: < 0.5f } && IsSeen(part.Parent);

    void RestOnPointer()
    {
        game.Host.MovePointer(Corner);
        game.Host.Press();
        game.Frames(30);
        game.Host.Release();
        game.Frames();
    }

    void Blunder()
    {
        var point = new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
        switch (random.Next(11))
        {
            case 0: Note("clicks wildly", () => { for (var i = 0; i < 12; i++) game.Click(point + new Vector2(random.Next(-60, 60), random.Next(-60, 60))); }); break;
            case 1: Note("presses Escape", () => Press(Key.Escape)); break;
            case 2: Note("presses Escape twice", () => { Press(Key.Escape); Press(Key.Escape); }); break;
            case 3: Note("resizes", () => game.Host.Resize(random.Next(360, 2560), random.Next(360, 1440))); break;
            case 4: Note("minimises", () => { game.Host.Minimise(true); game.Frames(30); game.Host.Minimise(false); }); break;
            case 5: Note("leaves while holding a block", () => { game.Host.MovePointer(point); game.Host.Press(); game.Frames(3); game.Host.LoseFocus(); }); break;
            case 6: Note("turns the wheel", () => { game.Host.MovePointer(point); game.Host.Turn(random.Next(-8, 9)); }); break;
            case 7: Note("pans", () => Drag(point, Middle, PointerButton.Right)); break;
            case 8: Note("drags", () => Drag(point, Middle, PointerButton.Left)); break;
            case 9: Note("clicks a button twice", () => { ClickButton(); ClickButton(); }); break;
            default: Note("thinks", () => game.Seconds(20)); break;
        }
        game.Frames(random.Next(4));
    }

    /// <summary>Mostly the one that leads on, so that the shops don't hold the player for ever.</summary>
    void ClickButton()
    {
        var buttons = Buttons();
        if (buttons.Length == 0)
        {
            Note("waits for a button", () => game.Frames(10));
            return;
        }
        // Whoever has set out to leave a mode mostly means it.
        var button = buttons.FirstOrDefault(button => button.SceneObject.Name == "QuitButton" && random.Next(4) > 0)
            ?? buttons.FirstOrDefault(button => random.Next(3) > 0 && leadingOn.Contains(button.SceneObject.Name))
            ?? buttons[random.Next(buttons.Length)];
        Note($"clicks {button.SceneObject.Name}", () => game.Click(PlaceOf(button)));
        game.Frames(random.Next(2) * random.Next(30));
    }

    static UiButtonBase[] Buttons() =>
        World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<UiButtonBase>())
            .Where(button => button.RespondsToInteraction && Interface.HitTest(PlaceOf(button))?.SceneObject.GetInParents<UiButtonBase>() == button)
            .ToArray();

    static Vector2 PlaceOf(UiButtonBase button)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        button.Rect.GetWorldCorners(corners);
        var middle = (corners[0] + corners[2]) / 2;
        return new(middle.X, middle.Y);
    }

    /// <summary>A place on the screen where a tap or a swipe takes a block out, or at least changes something.</summary>
    (GameEntity Block, Vector2 Point, Vector2 Drag)? FindMove()
    {
        // Of nested layers the outermost is played: no other can be in its way.
        var occupied = Game.isChallengeEndless ? BlockService.GetOccupied(GameHost.Contexts, layer: 0) : BlockService.GetOccupied(GameHost.Contexts);
        var blocks = Game.GetGroup(BlockService.BlockMatcher).Where(block => block is not { hasEndlessLayer: true, endlessLayer.Value: > 0 }).ToArray();
        random.Shuffle(blocks);
        foreach (var block in Game.isColorModeActive && fruitless < 8 ? ColorPlay.Solution() : blocks)
        {
            if (WayOut(block, occupied) is { } way && FindPoint(block, way) is { } point)
                return (block, point, block.GetWorldMoveDirections().Count() > 1 ? OnScreen(way) * 60 : default);
        }
        return null;
    }

    /// <summary>The way on which the block leaves, if there is any. One that is collected needs none.</summary>
    public static Vector3Int? WayOut(GameEntity block, HashSet<Vector3Int> occupied)
    {
        if (block.hasMemoryStep && block.memoryStep.Value != Game.nextMemoryStep.Value) return null;
        if (block.IsKeyholeBlock()) return Game.blockKeyCount.Value > 0 ? default(Vector3Int) : null;
        if (block.IsKeyBlock() || block.IsCoinBlock() || block.IsGoldenBlock() || block.IsTokenBlock() || block.isCovered) return default(Vector3Int);
        var cells = block.GetWorldVolume().ToArray();
        var ways = block.IsRotateBlock()
            ? BlockService.GetPerpendicularAxes(Vector3Int.Round(block.orientation.Rotation.Rotate(Vector3.UnitX)))
            : block.GetWorldMoveDirections();
        foreach (var way in ways)
        {
            if (BlockService.GetMaximumMoveDistance(cells, way, BlockService.MoveOutThreshold, occupied) == BlockService.MoveOutThreshold
                && !BlockService.CheckIfSurrounded(cells, way, occupied)) return way;
        }
        return null;
    }

    Vector2? FindPoint(GameEntity block, Vector3Int way)
    {
        var camera = Game.camera.Value;
        if (block.GetWorldMoveDirections().Count() > 1 && camera.Transform.Forward.AngleTo(way) is <= 30 or >= 150) return null;
        // Which side of a turning block is touched makes a difference.
        var sides = BlockService.Directions.ToArray();
        random.Shuffle(sides);
        foreach (var cell in block.GetWorldVolume())
            foreach (var side in sides)
            {
                var seen = camera.WorldToScreenPoint(cell + (Vector3)side * 0.45f);
                var point = new Vector2(seen.X, seen.Y);
                if (Interface.HitTest(point) == null && Collisions.Raycast(camera.ScreenPointToRay(point), out var hit)
                    && Touched(hit) == block && Vector3.Dot(hit.Normal, side) > 0.5f) return point;
            }
        return null;
    }

    /// <summary>A key for the chests is tapped in place of its block.</summary>
    static GameEntity? Touched(RayHit hit) =>
        hit.SceneObject.GetInParents<EngineView>()?.LinkedEntity is { hasCoveredBlock: true } key ? key.coveredBlock.Value : BlockService.FindBlock(hit);

    static Vector2 OnScreen(Vector3Int way)
    {
        var local = Game.camera.Value.Transform.DirectionToLocal(way);
        return Vector2.Normalize(new(local.X, local.Y));
    }

    void Tap(GameEntity block, Vector2 point, Vector2 drag)
    {
        if (drag == default) Note($"taps {block.blockType.Value}", () => game.Click(point));
        else Note($"swipes {block.blockType.Value}", () => Drag(point, point + drag, PointerButton.Left));
        game.Frames(random.Next(3));
        fruitless = 0;
    }

    /// <summary>Opens what is due, and leaves.</summary>
    void VisitCalendar()
    {
        var due = Game.GetGroup(GameMatcher.TapToCollect).Where(box => box.hasView && !box.isLost).ToArray();
        if (due.Length > 0 && random.Next(12) > 0) Note("taps a gift", () => game.Tap(due[random.Next(due.Length)]));
        else if (GameHost.Find("GiveUpButton") != null) Note("leaves the calendar", () => game.Click("GiveUpButton"));
        game.Frames(20);
    }

    void LookElsewhere()
    {
        var arrow = arrows[random.Next(arrows.Length)];
        Note($"turns with {arrow}", () =>
        {
            game.Host.HoldKey(arrow);
            game.Frames(random.Next(10, 60));
            game.Host.ReleaseKey(arrow);
            game.Frames();
        });
        if (++fruitless % 8 == 0) Note("zooms out", () => { game.Host.MovePointer(Middle); game.Host.Turn(-20); game.Frames(60); });
    }

    void Press(Key key)
    {
        game.Host.PressKey(key);
        game.Frames(2);
    }

    void Drag(Vector2 from, Vector2 to, PointerButton button)
    {
        game.Host.MovePointer(from);
        game.Host.Press(button);
        game.Frames();
        game.Host.MovePointer((from + to) / 2);
        game.Frames();
        game.Host.MovePointer(to);
        game.Frames();
        game.Host.Release(button);
        game.Frames();
    }

    /// <summary>The blocks that are left, and which way they could go.</summary>
    public static string Describe()
    {
        var occupied = BlockService.GetOccupied(GameHost.Contexts);
        return string.Join("\n", Game.GetGroup(BlockService.BlockMatcher).Select(block =>
            $"{block.blockType.Value} at {block.orientation.Position} points {string.Join(" ", block.GetWorldMoveDirections())} leaves {WayOut(block, occupied)}"));
    }

    void Note(string what, Action act)
    {
        Memory.Enqueue($"{LevelService.CompletedLevels + 1}: {what}");
        if (Memory.Count > 60) Memory.Dequeue();
        act();
    }
}
