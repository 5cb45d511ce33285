namespace Dravik.Levels.End;

/// <summary>The running level ends with one of these popups, whatever the usual choice.</summary>
[Game, SingleInstance]
public sealed class LevelEndOverridePopupComponent : IComponent
{
    public string SkinPopUpAsset;
    public string NoSkinPopUpAsset;
}
