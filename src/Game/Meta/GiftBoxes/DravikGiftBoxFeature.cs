/*
 * Brings gift boxes into levels and endless layers and leads each from offer to exit. The config
 * is loaded first, then come the spawning systems. ActivateGiftboxSystem sets isGiftBoxToCollect
 * when a box's turn starts, and a tap in DravikGiftBoxView can set the same flag.
 * SpawnGiftPopUpSystem answers it with a popup, whose end clears the flag and marks the box as
 * lost.
 */
using Dravik.App.Config;
using Dravik.Levels.Objects;
using Dravik.Levels.Reports;

namespace Dravik.Meta.GiftBoxes;

/// <summary>Some levels and endless layers have a gift among their blocks.</summary>
public sealed class DravikGiftBoxFeature : Feature
{
    public DravikGiftBoxFeature(Contexts contexts)
    {
        Add(new InitializeDravikGiftBoxSystem(contexts));
        Add(new SpawnGiftBoxSystem(contexts));
        Add(new SpawnEndlessGiftBoxSystem(contexts));
        Add(new ActivateGiftboxSystem(contexts));
        Add(new SpawnGiftPopUpSystem(contexts));
    }
}

public sealed class InitializeDravikGiftBoxSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceDravikGiftBoxConfig(ConfigFile.Load<DravikGiftBoxConfig>("Dravik GiftBoxConfig"));
        LevelFigures.Contribute(figures => figures.HasGiftBox = GiftBoxService.IsGiftBoxLevel(contexts));
    }
}

/// <summary>The box that the level waits for is offered.</summary>
public sealed class ActivateGiftboxSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.TurnStarted);

    protected override bool Filter(GameEntity entity) => entity is { isGiftBox: true, isDestroyed: false };

    protected override void Execute(List<GameEntity> boxes)
    {
        // One box is offered at a time: if several start their turn together the first is taken,
        // and none while another is on offer or the level is complete.
        if (!contexts.game.isLevelComplete && !contexts.game.isGiftBoxToCollect) boxes[0].isGiftBoxToCollect = true;
    }
}

/// <summary>However the popup ends, the box leaves and the level goes on.</summary>
public sealed class SpawnGiftPopUpSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.GiftBoxToCollect);

    /// <summary>
    /// The flag is checked again, as it may have been cleared since the trigger.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity is { isGiftBox: true, isGiftBoxToCollect: true, isDestroyed: false };

    protected override void Execute(List<GameEntity> boxes)
    {
        var box = boxes[0];
        // A box can name its own popup, as those of the calendar do.
        box.OpenOwnPopup(box.hasGiftBoxPopup ? box.giftBoxPopup.Value : GiftBoxService.Popup, () => Dismiss(box)).isHidePopupBackground = true;
    }

    /// <summary>In the endless mode it counts as a cleared block.</summary>
    void Dismiss(GameEntity box)
    {
        // Clearing the flag allows the next offer, and isLost makes the view drop the box.
        var game = contexts.game;
        (box.isGiftBoxToCollect, box.isLost) = (false, true);
        if (!box.hasEndlessLayer || !game.hasEndlessClearedLayers) return;
        GiftBoxService.SpendEndlessLayer(game, box);
        game.ReplaceEndlessClearedBlocks(game.endlessClearedBlocks.Value + 1);
    }
}
