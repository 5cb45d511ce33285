namespace Dravik.Levels.Sets;

[Category("Level")]
public sealed class LevelSetsCheats : IRovudezDebugOption
{
    static ConfigContext Config => Contexts.sharedInstance.config;

    /// <summary>The new set is played from the next start of a level on.</summary>
    public int MainLevelSet
    {
        get => Config.hasDravikConfig ? Config.dravik.ActiveLevelSet : -1;
        set
        {
            if (Config.hasDravikConfig) Config.dravik.SetActiveLevelSet = value;
        }
    }
}
