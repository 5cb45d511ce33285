/*
 * Keeps an UnseenThemes entity for each skin type with more unlocked skins than seen ones. Update
 * recounts every type at the start and whenever SkinUnlocked or SkinSeen is added or removed, so
 * the marks follow from the counts alone.
 */
namespace Dravik.Meta.Skins;

/// <summary>Marks the skin types that have something new for the player.</summary>
public sealed class UnseenSkinsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    readonly Group<GameEntity> unlocked = contexts.game.GetGroup(GameMatcher.SkinUnlocked), seen = contexts.game.GetGroup(GameMatcher.SkinSeen);

    public void Initialize() => Update();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.SkinUnlocked.AddedOrRemoved(), GameMatcher.SkinSeen.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities) => Update();

    void Update()
    {
        foreach (var type in SkinService.GetSkinTypes())
        {
            // Numbers are compared, not single skins: 5 unlocked and 4 seen is news, 5 and 5 is
            // not.
            var hasNews = seen.Count(IsOfType) < unlocked.Count(IsOfType);
            var mark = contexts.game.GetEntityWithUnseenThemes(type);
            if (hasNews && mark == null) contexts.game.CreateEntity().AddUnseenThemes(type);
            if (!hasNews) mark.Close();

            bool IsOfType(GameEntity skin) => skin.hasSkinType && skin.skinType.Value == type;
        }
    }
}
