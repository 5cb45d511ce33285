/*
 * Defines the four skin pages, one for each skin type, and the order of unlock sections that they
 * share.
 */
using Dravik.Engine.Drawing;

namespace Dravik.Meta.Skins.Catalogue;

static class SkinPages
{
    /// <summary>With its id, the key of the name of a skin from a season pass.</summary>
    public const string Seasonal = "Dravik.BattlePass.Skins.";

    /// <summary>
    /// The order here is the order on the page, from top to bottom.
    /// </summary>
    static readonly SkinUnlockType[] sections =
    [
        SkinUnlockType.Money, SkinUnlockType.Buy, SkinUnlockType.Progress, SkinUnlockType.Level,
        SkinUnlockType.Rewarded, SkinUnlockType.RewardedRandom, SkinUnlockType.Time,
        SkinUnlockType.EndlessMilestone, SkinUnlockType.Chest, SkinUnlockType.GiftBox, SkinUnlockType.Puzzle, SkinUnlockType.ChestGame,
        SkinUnlockType.Xmas2022, SkinUnlockType.Valentine2023, SkinUnlockType.Easter2023, SkinUnlockType.Vad,
    ];

    /// <summary>
    /// Built anew on every read, so the pictures are looked up then and not when the type is
    /// initialised.
    /// </summary>
    public static IReadOnlyList<SkinPage> All =>
    [
        new("DravikSkins.SkinHeader", SkinType.Blocks, Picture.Find("Block")!, sections),
        new("DravikSkins.Trails.SkinHeader", SkinType.Trails, Picture.Find("Bolt")!, sections),
        new("DravikSkins.Tap.SkinHeader", SkinType.Tap, Picture.Find("Pointer")!, sections),
        new("DravikSkins.Win.SkinHeader", SkinType.WinEffect, Picture.Find("Star")!, sections),
    ];
}
