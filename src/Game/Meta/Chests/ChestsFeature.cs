using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Meta.Skins;
using Dravik.Ui.Views;

namespace Dravik.Meta.Chests;

/// <summary>
/// Some levels end with chests, one of which holds a skin. It is in no list: the game is shipped without them, and only
/// <c>SkinChests</c> adds them.
/// </summary>
public sealed class ChestsFeature : Feature
{
    public const string Popup = "ChestsPopup";

    public ChestsFeature(Contexts contexts) => Add(new ChestSystem(contexts));
}

public sealed class ChestSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override bool Filter(GameEntity entity) => entity.isLevelComplete && LevelService.IsOnMainTrack;

    protected override void Execute(List<GameEntity> entities)
    {
        var config = contexts.config.skin;
        var skins = SkinService.GetSkins(skin => skin.skinUnlockType.Value == SkinUnlockType.Chest);
        contexts.game.isChestReady = !LevelService.IsReplay
            && LevelService.CompletedLevels.IsInIntervalSequence(config.ChestLevelStart - 1, config.ChestLevelInterval)
            && skins.Any(skin => !skin.isSkinUnlocked || config.ChestWithoutSkinsEnabled);
    }
}

/// <summary>The key Y opens the chests at any time. It is in no list: whoever works on them adds it to the feature.</summary>
public sealed class OpenChestPopupSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (Keyboard.WentDown(Key.Y)) contexts.game.CreateGamePopup(ChestsFeature.Popup, isPooled: true);
    }
}
