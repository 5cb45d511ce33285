namespace Dravik.Levels.End;

/// <summary>Seconds from the level's end to its usual popup.</summary>
[Game, SingleInstance]
public sealed class LevelCompletePopupDelayComponent : IComponent { public float Value; }

/// <summary>The running level ends with one of these popups, whatever the usual choice.</summary>
[Game, SingleInstance]
public sealed class LevelEndOverridePopupComponent : IComponent
{
    public string SkinPopUpAsset;
    public string NoSkinPopUpAsset;
}
