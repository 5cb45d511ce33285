using Dravik.App.Config;
using Dravik.Services.RemoteConfig;

namespace Dravik.Meta.Skins;

/// <summary>Makes an entity of every skin in the catalogue.</summary>
public sealed class SkinInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var config = ConfigFile.Load<SkinConfig>("Dravik SkinConfig");
        var catalogue = new DravikSkinsConfig();
        RemoteConfigService.Apply(catalogue);
        contexts.config.ReplaceSkinConfig(config);
        contexts.config.ReplaceDravikSkinsConfig(catalogue);
        contexts.game.CreateEntity().AddAsset("SkinEnvironment");

        var defaultBlocks = FindDefaultBlocks(catalogue);
        foreach (var skin in catalogue.GetSkins())
        {
            if (skin is not BlockSkinData { UnlockedByDefault: true } || skin == defaultBlocks) Create(skin, config);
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

    void Create(SkinData skin, SkinConfig config)
    {
        var entity = contexts.game.CreateEntity();
        entity.isSkinInitializing = true;
        entity.AddSkinId(skin.Id);
        entity.AddSkinType(skin.Type);
        entity.AddSkinData(skin);
        entity.AddSkinUnlockType(skin.UnlockType);
        var place = Array.IndexOf(config.SkinUnlockOrder.Split(','), skin.Id);
        entity.AddSkinUnlockOrder(place >= 0 ? place : skin.UnlockOrder);
        entity.isSkinUnlocked = entity.isSkinSeen = skin.UnlockedByDefault;
    }
}
