using Dravik.Puzzle;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Skins;

/// <summary>The interface goes with the blocks. Where a level clears their place, it is the usual one.</summary>
public sealed class ApplySkinUiThemeSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.SkinSelected, GameMatcher.LevelType, GameMatcher.SkinEnvironmentOverride.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities)
    {
        var id = contexts.game.hasSkinEnvironmentOverride || DravikUtil.GetSelectedBlockSkinData(contexts) is not { } skin
            ? UiThemeId.Default
            : skin.BlockModels.UiTheme;
        var theme = contexts.app.GetEntityWithTheme($"{id}")!.theme.Value;
        if (contexts.config.theme != theme) contexts.config.ReplaceThemeConfig(theme);
    }
}
