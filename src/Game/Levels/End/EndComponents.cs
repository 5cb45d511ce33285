namespace Dravik.Levels.End;

/// <summary>The running level ends with one of these popups, whatever the usual choice.</summary>
[Game, SingleInstance]
public sealed class LevelEndOverridePopupComponent : IComponent
{
    public string SkinPopUpAsset;
    public string NoSkinPopUpAsset;
}

/// <summary>Seconds until a popup that waits for the win effect.</summary>
[Game, SingleInstance]
public sealed class LevelCompletePopupDelayComponent : IComponent { public float Value; }

/// <summary>The level's end goes on with this popup when the present one has closed.</summary>
[Game, SingleInstance]
public sealed class NextLevelEndPopupComponent : IComponent { public string Value; }
