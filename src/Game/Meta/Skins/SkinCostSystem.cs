/*
 * Keeps one cost entity per skin type, made on the first run and replaced after that. It runs at
 * the start and whenever a skin is unlocked or locked.
 */
namespace Dravik.Meta.Skins;

/// <summary>Each skin that the player buys makes the next one of its type dearer.</summary>
public sealed class SkinCostSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() => Update();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.SkinUnlocked.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities) => Update();

    void Update()
    {
        foreach (var type in SkinService.GetSkinTypes())
        {
            // Only unlocked Money skins count. Without specific costs, a base of 500, an increase
            // of 100 and 3 such skins give 500 + 100 * 2 = 700.
            var cost = contexts.config.skin.GetThemeCost(SkinService.GetUnlockedSkins(type, SkinUnlockType.Money).Length);
            (contexts.game.GetEntityWithSkinCost(type) ?? contexts.game.CreateEntity()).ReplaceSkinCost(type, cost);
        }
    }
}
