/*
 * Debug actions that set skin flags and progress straight on the entities, without payment or a
 * video.
 */
namespace Dravik.Meta.Skins;

[Category("Skins")]
public sealed class SkinCheats : IRovudezDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public void UnlockAllSkins()
    {
        // Unlocking doesn't change who is in this group, which goes by SkinId alone.
        foreach (var skin in Game.GetGroup(GameMatcher.SkinId))
            if (skin.skinData.Value.UnlockType != SkinUnlockType.Disabled) skin.isSkinUnlocked = true;
    }

    public void LockAllSkins()
    {
        // Skins unlocked by default are locked too.
        foreach (var skin in Game.GetGroup(GameMatcher.SkinId)) skin.isSkinUnlocked = false;
    }

    public void FillProgressionSkin()
    {
        if (Game.hasSkinProgress) Game.ReplaceSkinProgress(100);
        if (Game.hasGiftProgress) Game.ReplaceGiftProgress(100);
    }
}
