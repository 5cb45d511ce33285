using Dravik.Levels.Flow;

namespace Dravik.Meta.Skins;

/// <summary>Skins that a mode needs. The player's own choice stays what it is, and is worn again afterwards.</summary>
public static class ForcedSkins
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Until it is lifted, or the running kind of level is left.</summary>
    public static void Force(string skinId)
    {
        if (Game.GetEntityWithSkinId(skinId) is not { } skin || Game.GetEntityWithSkinSelected(skin.skinType.Value) is not { } choice)
        {
            Log.Warn($"There is no skin \"{skinId}\"");
            return;
        }
        choice.ReplaceSkinForced(skinId, LevelService.Kind);
        Announce(choice);
    }

    /// <summary>For a skin that a configuration names with its type.</summary>
    public static void Force(string skinType, string skinId)
    {
        if (Game.GetEntityWithSkinId(skinId)?.skinType.Value == skinType) Force(skinId);
        else Log.Warn($"There is no skin \"{skinId}\" of the type \"{skinType}\"");
    }

    public static void Lift() => Lift(_ => true);

    internal static void Lift(Func<GameEntity, bool> which)
    {
        foreach (var choice in Game.GetGroup(GameMatcher.SkinForced).Where(which).ToArray())
        {
            choice.RemoveSkinForced();
            Announce(choice);
        }
    }

    /// <summary>Whatever wears a skin looks again, and the change is reported.</summary>
    static void Announce(GameEntity choice) =>
        choice.ReplaceSkinSelected(choice.skinSelected.Type, choice.skinSelected.Id, SkinSelectionMethod.Startup);
}

public sealed class LiftForcedSkinsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities) => ForcedSkins.Lift(choice => choice.skinForced.Kind != LevelService.Kind);
}
