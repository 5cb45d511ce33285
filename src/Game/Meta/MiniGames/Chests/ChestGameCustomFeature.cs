/*
 * Puts together the systems of the chest game and loads its settings. Systems run in the order in
 * which they are added, so the configuration is loaded first, and a key is claimed before the
 * count is clamped, the set checked for being full and the popup considered.
 */
using Dravik.App.Config;
using Dravik.Meta.Rank;

namespace Dravik.Meta.MiniGames.Chests;

public sealed class ChestGameCustomFeature : Feature
{
    public ChestGameCustomFeature(Contexts contexts)
    {
        Add(new ChestGameInitializeSystem(contexts));
        Add(new ClaimChestKeySystem(contexts));
        Add(new ClampCollectedKeysSystem(contexts));
        Add(new ReadyForOpeningSystem(contexts));
        Add(new ChestGameShowPopupSystem(contexts));
        // These two entries tie a component to a storage key; a changed key string would no longer
        // find the saved value.
        Add(new Stored<int>("ChestGame.LastClaimedKeyRank", 0, NormalLevelUpBarService.HasReached).In<ChestGameLastClaimedKeyRankComponent>(contexts));
        Add(new Stored<int>("ChestGame.CollectedKeys").In<ChestGameCollectedKeysComponent>(contexts));
        Add(new ChestGameNotificationSystem(contexts));
        Add(new ChestGameSpawnChestBlockOnLevelStartSystem(contexts));
        Add(new ChestGameSpawnChestBlockOnRankUpSystem(contexts));
        Add(new ChestGameShowPopupOnResumeSystem(contexts));
    }
}

public sealed class ChestGameInitializeSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        // One loaded object goes into both components, so readers of either see the same settings.
        var config = ConfigFile.Load<DravikChestGameConfig>("ChestGame");
        contexts.config.ReplaceChestGameConfig(config);
        contexts.config.ReplaceDravikChestGameConfig(config);
    }
}
