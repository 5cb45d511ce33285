using Dravik.Engine.Input;
using Dravik.Puzzle;
using Dravik.Ui.Modals;

namespace Dravik.Meta.Skins;

/// <summary>Effects where the player presses the scene.</summary>
public sealed class TapSkinsFeature : Feature
{
    public TapSkinsFeature(Contexts contexts)
    {
        Add(new InitializeTapSkins(contexts));
        Add(new TapEffectSystem(contexts));
    }
}

public sealed class InitializeTapSkins(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.game.CreateEntity().AddAsset("TapEffectsView");
}

/// <summary>Tells of every press on the scene, whether it moves a block or not.</summary>
public sealed class TapEffectSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (Pointer.WentDown() && !ModalService.HasAnyModalUi && !Pointer.IsOverInterface)
            contexts.game.ReplaceTapScreenPosition(Pointer.Position);
    }
}

public static class TapSkinService
{
    public static TapSkinData? GetSelectedTapSkinData(Contexts contexts) => DravikUtil.GetSelectedSkinData<TapSkinData>(contexts, SkinType.Tap);
}
