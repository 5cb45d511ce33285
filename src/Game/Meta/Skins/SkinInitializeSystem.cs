/*
 * Loads the skin settings into the config context and then turns the catalogue into entities.
 * InitializeSkinFeatureSystem has to run before SkinInitializeSystem, which reads the catalogue
 * and, through SkinService, the unlock order from those settings.
 */
using Dravik.App.Config;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Skins;

/// <summary>Loads the skins' configuration and their catalogue.</summary>
public sealed class InitializeSkinFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var catalogue = new DravikSkinsConfig();
        RemoteConfigService.Apply(catalogue);
        contexts.config.ReplaceSkinConfig(ConfigFile.Load<SkinConfig>("Dravik SkinConfig"));
        contexts.config.ReplaceSkinsConfig(catalogue);
        contexts.config.ReplaceDravikSkinsConfig(catalogue);
    }
}

/// <summary>Makes an entity of every skin in the catalogue.</summary>
public sealed class SkinInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var catalogue = contexts.config.dravikSkins;
        contexts.game.CreateEntity().AddAsset("SkinEnvironment");

        var defaultBlocks = FindDefaultBlocks(catalogue);
        foreach (var skin in catalogue.GetSkins())
        {
            // A block skin that is unlocked by default gets an entity only if FindDefaultBlocks
            // picked it; the other block skins and the skins of other kinds all pass. With A and B
            // unlocked by default and A named, B is left out.
            if (skin is not BlockSkinData { UnlockedByDefault: true } || skin == defaultBlocks) Create(skin);
        }
    }

    /// <summary>Nobody starts without blocks, whatever the configuration names.</summary>
    static BlockSkinData? FindDefaultBlocks(DravikSkinsConfig catalogue)
    {
        var candidates = catalogue.BlockSkins.Where(skin => skin.UnlockedByDefault).ToList();
        var named = candidates.Find(skin => skin.Id == catalogue.DefaultBlockSkinId);
        if (named == null) Log.Error($"\"{catalogue.DefaultBlockSkinId}\" is no block skin that everybody has");
        return named ?? candidates.FirstOrDefault();
    }

    void Create(SkinData skin)
    {
        var entity = contexts.game.CreateEntity();
        entity.isSkinInitializing = true;
        entity.AddSkinId(skin.Id);
        entity.AddSkinType(skin.Type);
        entity.AddSkinData(skin);
        entity.AddSkinUnlockType(skin.UnlockType);
        // A place in the configured order, such as 1 for "b" in "a,b,c", is set on the record
        // before its UnlockOrder is read below; -1 becomes null.
        skin.ConfiguredOrder = SkinService.GetSkinUnlockOrder(skin.Id) is >= 0 and var place ? place : null;
        entity.AddSkinUnlockOrder(skin.UnlockOrder);
        entity.isSkinUnlocked = entity.isSkinSeen = skin.UnlockedByDefault;
    }
}
