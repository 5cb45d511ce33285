namespace Dravik.Meta.Skins;

/// <summary>Skins, from the catalogue to what the player chose. Stored state is there before any rule looks at it.</summary>
public sealed class DravikSkinFeature : Feature
{
    public DravikSkinFeature(Contexts contexts)
    {
        Add(new InitializeSkinFeatureSystem(contexts));
        Add(new SkinInitializeSystem(contexts));
        Add(new SkinsUserDataMigrationSystem());
        Add(new SkinsUserDataSystem(contexts));
        Add(new SkinLevelUnlockSystem(contexts));
        Add(new SkinCostSystem(contexts));
        Add(new UnseenSkinsSystem(contexts));
        Add(new SkinTimeUnlockSystem(contexts));
        Add(new TrackSkinSelectedSystem(contexts));
        Add(new TrackSkinUnlockedSystem(contexts));
        Add(new AutoEquipUnlockedSkinsSystem(contexts));
        Add(new LiftForcedSkinsSystem(contexts));
        Add(new ApplySkinUiThemeSystem(contexts));
        Add(new PrepareSkinIconsSystem(contexts));
    }
}
