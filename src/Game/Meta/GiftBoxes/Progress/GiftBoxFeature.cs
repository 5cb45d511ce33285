using Dravik.App.Config;
using Dravik.Engine.Input;
using Dravik.Ui.Views;

namespace Dravik.Meta.GiftBoxes.Progress;

/// <summary>Each level's end fills a meter; a full one is a gift.</summary>
public sealed class GiftBoxFeature : Feature
{
    public GiftBoxFeature(Contexts contexts)
    {
        Add(new InitializeGiftBoxFeatureSystem(contexts));
        Add(new Stored<int>("GiftBox.Index", 0, index => index >= 0).In<GiftIndexComponent>(contexts));
        Add(new Stored<int>("GiftBox.Progress", 0, progress => progress >= 0).In<GiftProgressComponent>(contexts));
        Add(new CleanGiftBoxResultSystem(contexts));
    }
}

public sealed class InitializeGiftBoxFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.config.ReplaceGiftBoxConfig(ConfigFile.Load<GiftBoxConfig>("GiftBoxConfig"));
}

public sealed class CleanGiftBoxResultSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.hasGiftBoxResult) contexts.game.RemoveGiftBoxResult();
    }
}

/// <summary>The key G opens the popup. It is in no list: whoever works on the popup adds it to the feature.</summary>
public sealed class DebugGiftBoxPopupSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (Keyboard.WentDown(Key.G)) contexts.game.CreateGamePopup(ProgressGift.Popup);
    }
}
