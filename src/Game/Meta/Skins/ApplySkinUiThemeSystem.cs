using Dravik.Puzzle;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Skins;

/// <summary>The interface goes with the blocks. Where a level clears their place, it is the plain one that reads on its background.</summary>
public sealed class ApplySkinUiThemeSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    bool IsBackgroundDark =>
        contexts.game is { hasCameraBackgroundColorOverwrite: true, cameraBackgroundColorOverwrite.Value: { R: < 0.5f, G: < 0.5f, B: < 0.5f } };

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.SkinSelected, GameMatcher.LevelType, GameMatcher.SkinEnvironmentOverride.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities)
    {
        var id = contexts.game.hasSkinEnvironmentOverride || DravikUtil.GetSelectedBlockSkinData(contexts) is not { } skin
            ? IsBackgroundDark ? UiThemeId.DarkSkin : UiThemeId.Default
            : skin.BlockModels.UiTheme;
        var theme = contexts.app.GetEntityWithTheme($"{id}")!.theme.Value;
        if (contexts.config.theme != theme) contexts.config.ReplaceThemeConfig(theme);
    }
}
