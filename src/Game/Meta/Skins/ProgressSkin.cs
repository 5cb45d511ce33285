namespace Dravik.Meta.Skins;

/// <summary>The skin that levels fill, one at a time.</summary>
public static class ProgressSkin
{
    public const int Full = 100;

    public static int GetProgress(GameContext game) => game.hasSkinProgress ? game.skinProgress.Value : 0;

    /// <summary>
    /// The one that is being filled already, else the next in order. Skins that were given up come again when no other is
    /// left, the last one at the very end.
    /// </summary>
    public static GameEntity? Choose(GameContext game)
    {
        var locked = SkinService.GetLockedSkinEntities(SkinUnlockType.Progress);
        if (game.hasSkinProgressCurrentSkin && Array.Find(locked, skin => skin.skinId.Value == game.skinProgressCurrentSkin.Value) is { } current)
            return current;
        var last = game.hasSkinProgressPreviousSkin ? game.skinProgressPreviousSkin.Value : "";
        var others = locked.Where(skin => skin.skinId.Value != last).ToList();
        var next = others.Find(skin => !skin.isSkinUnlockable)
            ?? (new EngineRandomGenerator().TryGetRandom(others, out var any) ? any : locked.FirstOrDefault());
        if (next != null) game.ReplaceSkinProgressCurrentSkin(next.skinId.Value);
        return next;
    }

    /// <summary>One more level is done.</summary>
    public static (int Old, int New) Advance(Contexts contexts)
    {
        var (game, config) = (contexts.game, contexts.config.skin);
        var old = GetProgress(game);
        var (low, high) = (Math.Min(config.MinProgress, config.MaxProgress), Math.Max(config.MinProgress, config.MaxProgress));
        game.ReplaceSkinProgress(Math.Min(old + RandomService.Game.Int(low, high), Full));
        return (old, game.skinProgress.Value);
    }

    public static void Win(GameContext game, GameEntity skin)
    {
        SkinService.Win(skin);
        Finish(game, skin);
    }

    /// <summary>The skin screen still has it.</summary>
    public static void GiveUp(GameContext game, GameEntity skin)
    {
        skin.isSkinUnlockable = true;
        Finish(game, skin);
    }

    /// <summary>Until here a player who leaves is offered the full skin again.</summary>
    static void Finish(GameContext game, GameEntity skin)
    {
        if (!skin.isEnabled) return;
        game.ReplaceSkinProgressPreviousSkin(skin.skinId.Value);
        game.ReplaceSkinProgressCurrentSkin("");
        game.ReplaceSkinProgress(0);
    }
}
