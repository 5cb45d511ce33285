using Dravik.Engine.Storage;
using Dravik.Meta.Skins;

namespace Dravik.Meta.SkinTrack;

/// <summary>Levels fill the stops of a track one after the other: skins, and coins between them.</summary>
public static class ProgressionTrack
{
    /// <summary>The stop being filled shows the skin being filled, if it is one; those before and after it, that skin's neighbours.</summary>
    public static (ProgressionTrackStop[] Stops, int Target) LayOut(Contexts contexts)
    {
        var (game, config) = (contexts.game, contexts.config.dravik);
        var (set, obtained) = (config.SkinProgressionTrackSet, game.progressionTrackTargetIndex.Value);
        var first = config.SkinsProgressionTrackMode == SkinsProgressionTrackMode.Continuous ? Math.Max(obtained - 1, 0) : 0;
        var target = (obtained - first) % set.Length;
        var chosen = ProgressSkin.Choose(game);
        var (coming, past) = (Coming(chosen), Past(game, chosen));
        var stops = new ProgressionTrackStop[set.Length];
        for (var place = target; place < set.Length; place++) stops[place] = Stop(place, coming);
        for (var place = target - 1; place >= 0; place--) stops[place] = Stop(place, past);
        return (stops, target);

        ProgressionTrackStop Stop(int place, Queue<GameEntity> skins)
        {
            var data = set[(first + place) % set.Length];
            if (data.Type != ProgressionTrackElementType.Skin) return new(data, null);
            if (chosen == null) return new(config.SkinProgressionSkinReplacement with { Type = ProgressionTrackElementType.Coins }, null);
            return new(data, skins.TryDequeue(out var skin) ? skin.skinData.Value : null);
        }
    }

    /// <summary>
    /// The target is obtained, or given up: the next stop begins empty. Its progress is stored a frame later than its number,
    /// and a file with one of them alone would fill the stop for nothing.
    /// </summary>
    public static void MoveOn(GameContext game)
    {
        game.ReplaceProgressionTrackTargetIndex(game.progressionTrackTargetIndex.Value + 1);
        game.ReplaceSkinProgress(0);
        PreferenceStore.Current.HoldForNextFrame();
    }

    static Queue<GameEntity> Coming(GameEntity? chosen) =>
        new(SkinService.GetLockedSkinEntities(SkinUnlockType.Progress).OrderBy(skin => skin != chosen).ThenBy(skin => skin.isSkinUnlockable));

    /// <summary>The latest first.</summary>
    static Queue<GameEntity> Past(GameContext game, GameEntity? chosen)
    {
        var last = game.hasSkinProgressPreviousSkin ? game.skinProgressPreviousSkin.Value : "";
        var had = SkinService.GetSkins(skin =>
            skin != chosen && skin.skinUnlockType.Value == SkinUnlockType.Progress && (skin.isSkinUnlocked || skin.isSkinUnlockable));
        return new(Enumerable.Reverse(had).OrderBy(skin => skin.skinId.Value != last));
    }
}
