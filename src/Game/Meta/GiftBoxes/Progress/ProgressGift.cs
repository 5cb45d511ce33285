using Dravik.Meta.Skins;

namespace Dravik.Meta.GiftBoxes.Progress;

/// <summary>The rules of the gift that levels fill.</summary>
public static class ProgressGift
{
    public const string Popup = "GiftBoxPopUp";
    public const int Full = 100;

    static GameContext Game => Contexts.sharedInstance.game;
    static GiftBoxConfig Config => Contexts.sharedInstance.config.giftBox;

    public static bool IsFree => Game.giftIndex.Value == 0 && Config.EnableFirstProgressionSkinFree;

    /// <summary>One more level is done. A full meter stays full until its gift is opened or turned down.</summary>
    public static (int Old, int New) Advance()
    {
        var old = Math.Min(Game.giftProgress.Value, Full);
        Game.ReplaceGiftProgress(Math.Min(old + RandomService.Game.Int(Config.MinProgress, Math.Max(Config.MinProgress, Config.MaxProgress)), Full));
        return (old, Game.giftProgress.Value);
    }

    /// <summary>None: the gift is coins.</summary>
    public static SkinData? DrawSkin()
    {
        if (Game.giftIndex.Value == 0)
            return SkinService.GetLockedSkins(SkinUnlockType.Progress).FirstOrDefault(skin => skin.Id == Config.FirstSkin)
                ?? GiftBoxService.FindNextSkin(SkinUnlockType.Progress);
        var draw = RandomService.Game.Int(0, Config.CoinsPercentage + Config.PuzzlePercentage + Config.SkinPercentage);
        return draw < Config.CoinsPercentage ? null : GiftBoxService.FindNextSkin(SkinUnlockType.Progress);
    }

    public static int DrawCoins() => RandomService.Game.Int(Config.MinCoinGet, Config.MaxCoinGet);

    public static void Take()
    {
        Game.ReplaceGiftIndex(Game.giftIndex.Value + 1);
        Game.ReplaceGiftProgress(0);
    }

    /// <summary>The skin that was being filled is lost with it.</summary>
    public static void Decline()
    {
        Game.ReplaceGiftProgress(0);
        Game.ReplaceSkinProgressCurrentSkin("");
        Game.ReplaceSkinProgress(0);
    }
}
