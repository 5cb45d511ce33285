/*
 * Keeps the skin entities and the stored user data in step. Load goes from the store to the
 * entities and Write from the entities to the store, through a Writer for each kind of component,
 * whose collector gathers the changes between two calls. Execute writes first, and only after a
 * cloud save was loaded does it load and write once more. Load sets the seen, unlocked and
 * unlockable flags but never clears them, so what the player had and what the cloud brought are
 * joined. The skin entities must exist before Initialize.
 */
using System.Globalization;
using Dravik.App.UserData;
using Dravik.Engine.Timing;
using Dravik.Services.Privacy;

namespace Dravik.Meta.Skins;

/// <summary>
/// Reads what the player did with the skins, when the game starts and whenever the stored data was loaded anew, and
/// stores every change.
/// </summary>
public sealed class SkinsUserDataSystem : IInitializeSystem, IReactiveSystem, ITearDownSystem
{
    /// <summary>
    /// Pairs a collector of changed entities with the action that stores them. The list handed to
    /// the action is the system's shared one and is cleared for the next writer, so an action
    /// mustn't keep it.
    /// </summary>
    readonly record struct Writer(Collector<GameEntity> Changes, Action<List<GameEntity>> Write);

    readonly Contexts contexts;
    readonly GameContext game;
    readonly Collector<AppEntity> reloads;
    readonly Writer[] writers;
    readonly List<GameEntity> changed = [];

    public SkinsUserDataSystem(Contexts contexts)
    {
        this.contexts = contexts;
        game = contexts.game;
        reloads = contexts.app.CreateCollector(AppMatcher.CloudSaveLoaded);
        writers =
        [
            List(GameMatcher.SkinSeen, skin => skin.isSkinSeen, () => SkinService.SkinSeenKey),
            List(GameMatcher.SkinUnlocked, skin => skin.isSkinUnlocked, () => SkinService.SkinUnlockedKey),
            Each(GameMatcher.SkinSelected, entity => (SkinService.GetSelectedSkinKey(entity.skinSelected.Type), entity.skinSelected.Id)),
            List(GameMatcher.SkinUnlockable, skin => skin.isSkinUnlockable, () => SkinService.SkinUnlockableKey),
            Each(GameMatcher.SkinUnlockTime, skin => (SkinService.GetSkinUnlockTimeKey(skin.skinId.Value), TextOf(skin.skinUnlockTime.Value))),
            Each(GameMatcher.SkinProgressPreviousSkin, entity => (SkinService.PreviousSkinProgressKey, entity.skinProgressPreviousSkin.Value)),
            Each(GameMatcher.SkinProgressCurrentSkin, entity => (SkinService.CurrentSkinProgressKey, entity.skinProgressCurrentSkin.Value)),
            new(game.CreateCollector(GameMatcher.SkinProgress), _ => UserData.SetInt(SkinService.SkinProgressKey, game.skinProgress.Value)),
            Each(GameMatcher.SkinPreviousSelected, entity =>
                (SkinService.GetPreviousSelectedSkinKey(entity.skinPreviousSelected.Type), entity.skinPreviousSelected.Id)),
        ];
    }

    static LocalUserData UserData => BackendService.Instance.GetUserData();

    public void Initialize()
    {
        Load();
        // Registered here and not in Load, which runs again after a cloud save; the function
        // counts when it is asked.
        PrivacyService.Instance.RegisterRetrievingFunction(LtvParam.SkinsUnlocked, () => game.GetGroup(GameMatcher.SkinUnlocked).Count);
    }

    public void Execute()
    {
        // What was chosen a moment ago isn't lost to what is loaded.
        Write();
        if (reloads.Count == 0) return;
        reloads.Clear();
        if (!contexts.app.isCloudSaveLoaded) return;
        Load();
        // Loading changes entities itself, and the store now holds the cloud's data; this puts the
        // joined state into it.
        Write();
    }

    public void TearDown() => Write();

    public void Activate()
    {
        reloads.Activate();
        foreach (var writer in writers) writer.Changes.Activate();
    }

    public void Deactivate()
    {
        reloads.Deactivate();
        foreach (var writer in writers) writer.Changes.Deactivate();
    }

    public void Clear()
    {
        reloads.Clear();
        foreach (var writer in writers) writer.Changes.Clear();
    }

    void Load()
    {
        foreach (var skin in Named(SkinService.GetSeenSkinsSave())) skin.isSkinSeen = true;
        foreach (var skin in Named(SkinService.GetUnlockedSkinsSave())) skin.isSkinUnlocked = true;
        foreach (var skin in Named(SkinService.GetUnlockableSkinsSave())) skin.isSkinUnlockable = true;
        foreach (var skin in SkinService.GetSkins(skin => skin.skinUnlockType.Value == SkinUnlockType.Time)) skin.ReplaceSkinUnlockTime(LoadTime(skin));
        LoadProgress();
        // The selection comes last, since without a usable stored choice it falls back on a skin
        // that was marked as unlocked above.
        foreach (var type in SkinService.GetSkinTypes()) LoadSelected(type);
    }

    /// <summary>It counts from the first start. A clock that was ahead then doesn't keep the skin locked for ever.</summary>
    static DateTime LoadTime(GameEntity skin)
    {
        var key = SkinService.GetSkinUnlockTimeKey(skin.skinId.Value);
        // The order of a Time skin is its wait in seconds. With 3600 and a first start at 12:00 it
        // is due at 13:00; a start at 12:30 computes 13:30, and the earlier stored 13:00 stays. A
        // stored 20:00 would be cut to the computed time.
        var latest = Clock.UtcNow.AddSeconds(skin.skinUnlockOrder.Value);
        UserData.SetDefaultString(key, TextOf(latest));
        // Text that is no tick count from 0 to DateTime's maximum gives the earliest date, so the
        // skin is due at once; a negative count would make the constructor throw.
        var isTime = long.TryParse(UserData.GetString(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var ticks)
            && ticks >= 0 && ticks <= DateTime.MaxValue.Ticks;
        return isTime ? new(Math.Min(ticks, latest.Ticks), DateTimeKind.Utc) : DateTime.SpecifyKind(default, DateTimeKind.Utc);
    }

    void LoadProgress()
    {
        var (previous, current) = (UserData.GetString(SkinService.PreviousSkinProgressKey), UserData.GetString(SkinService.CurrentSkinProgressKey));
        // An id that names no skin leaves the component as it is.
        if (game.GetEntityWithSkinId(previous) != null) game.ReplaceSkinProgressPreviousSkin(previous);
        if (game.GetEntityWithSkinId(current) != null) game.ReplaceSkinProgressCurrentSkin(current);
        game.ReplaceSkinProgress(Math.Clamp(UserData.GetInt(SkinService.SkinProgressKey), 0, ProgressSkin.Full));
    }

    void LoadSelected(string type)
    {
        var skin = Find(SkinService.GetSelectedSkinKey(type));
        // The pattern fails for null too, so this covers a missing choice, one of another type and
        // a disabled one.
        if (skin is not { skinUnlockType.Value: not SkinUnlockType.Disabled })
            skin = game.GetGroup(GameMatcher.SkinId).FirstOrDefault(other => other.isSkinUnlocked && other.skinType.Value == type);
        if (skin == null) return;
        SkinService.Select(skin, SkinSelectionMethod.Startup);

        // Without a reported choice the selected skin itself is taken, so that the two start out
        // equal.
        var reported = Find(SkinService.GetPreviousSelectedSkinKey(type)) ?? skin;
        (game.GetEntityWithSkinPreviousSelected(type) ?? game.CreateEntity()).ReplaceSkinPreviousSelected(type, reported.skinId.Value);

        GameEntity? Find(string key) => game.GetEntityWithSkinId(UserData.GetString(key)) is { } found && found.skinType.Value == type ? found : null;
    }

    IEnumerable<GameEntity> Named(string[] ids) => ids.Select(id => game.GetEntityWithSkinId(id)).OfType<GameEntity>();

    void Write()
    {
        foreach (var (changes, write) in writers)
        {
            if (changes.Count == 0) continue;
            changed.Clear();
            changes.TakeAll(changed);
            write(changed);
        }
    }

    /// <summary>Ids that this version doesn't know stay in the list.</summary>
    Writer List(Matcher<GameEntity> matcher, Func<GameEntity, bool> belongs, Func<string> key) => new(game.CreateCollector(matcher.AddedOrRemoved()), skins =>
    {
        // The list is read from the store at each write, and only the changed skins are put in or
        // taken out.
        var ids = SkinService.GetIds(key()).ToHashSet();
        // Skins that went with the last game tell nothing.
        foreach (var skin in skins.Where(skin => skin.hasSkinId))
        {
            if (belongs(skin)) ids.Add(skin.skinId.Value);
            else ids.Remove(skin.skinId.Value);
        }
        UserData.SetString(key(), string.Join(", ", ids));
    });

    Writer Each(Matcher<GameEntity> matcher, Func<GameEntity, (string Key, string Value)> valueOf) => new(game.CreateCollector(matcher), entities =>
    {
        // An entity may have lost its component between the change and the write. Matches leaves
        // it out, since valueOf reads that component, and the stored value stays.
        foreach (var entity in entities.Where(matcher.Matches))
        {
            var (key, value) = valueOf(entity);
            UserData.SetString(key, value);
        }
    });

    static string TextOf(DateTime time) => time.Ticks.ToText();
}
