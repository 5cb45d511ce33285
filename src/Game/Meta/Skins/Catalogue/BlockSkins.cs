/*
 * Lists the block skins as data, pairing an Id with a look from BlockLooks, or with the plain
 * blocks for Default, and with the way the skin is unlocked. The list decides nothing by itself:
 * UnlockType names the rule, and UnlockOrder gives a number whose scale changes with the type.
 * Other code finds a skin by its Id, as the skin track does, and takes the models and the
 * interface theme from its BlockModels. A new skin needs its look first and then an entry here.
 */
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Skins.Catalogue;

/// <summary>
/// An Id has to be unique, since entities are looked up by it and the icon is named after it. It
/// need not match the name of the look: Ghost uses Mist, Fox uses Autumn and Somber uses Night. The
/// entries with SkinPages.Seasonal repeat the Id in LocalizedName, so both strings must be changed
/// together. Entries without a LocalizedName leave it at what BlockSkinData gives.
/// </summary>
static class BlockSkins
{
    /// <summary>
    /// The seconds in a day, 86,400. The Time skins count their UnlockOrder in it: 1 * Day is
    /// 86,400 for Snow, and 7 * Day is 604,800 for RoseGold. The products are int constants, so the
    /// compiler rejects one beyond the int range, from 24,856 days on.
    /// </summary>
    const int Day = 24 * 60 * 60;

    /// <summary>
    /// Each read runs the whole expression and builds a new list with new entries, while the looks
    /// inside are the ones BlockLooks made once. Code that reads it often should keep the result.
    /// Compare UnlockOrder only within one UnlockType, as the numbers repeat and their scale
    /// differs: 1, 2, 3 for Chest, 15, 30, 50 for Level, 600, 2000, 4000 for Buy. The Xmas2022,
    /// Valentine2023, Easter2023 and Vad skins set none, so only their place in the list orders the
    /// two of a type. Default is the only entry that sets UnlockedByDefault.
    /// </summary>
    public static IReadOnlyList<BlockSkinData> All =>
    [
        new() { Id = "Default", BlockModels = PlainBlocks.Models, UnlockType = SkinUnlockType.Money, UnlockedByDefault = true },
        new() { Id = "Wooden", BlockModels = BlockLooks.Wood, UnlockType = SkinUnlockType.Money, UnlockOrder = 1 },
        new() { Id = "Puffy", BlockModels = BlockLooks.Balloon, UnlockType = SkinUnlockType.Money, UnlockOrder = 2 },
        new() { Id = "BlackOutlines", BlockModels = BlockLooks.Ink, UnlockType = SkinUnlockType.Money, UnlockOrder = 3 },
        new() { Id = "Capsule", BlockModels = BlockLooks.Capsule, UnlockType = SkinUnlockType.Money, UnlockOrder = 4 },
        new() { Id = "Voodoo", BlockModels = BlockLooks.Cloth, UnlockType = SkinUnlockType.Money, UnlockOrder = 5 },

        new() { Id = "GlossyGlass", BlockModels = BlockLooks.Glass, UnlockType = SkinUnlockType.Buy, UnlockOrder = 600 },
        new() { Id = "Silver", BlockModels = BlockLooks.Silver, UnlockType = SkinUnlockType.Buy, UnlockOrder = 2000 },
        new() { Id = "Gold", BlockModels = BlockLooks.Gold, UnlockType = SkinUnlockType.Buy, UnlockOrder = 4000 },

        new() { Id = "PlasticToy", BlockModels = BlockLooks.Toy, UnlockType = SkinUnlockType.Progress, UnlockOrder = 1 },
        new() { Id = "EmojiFace", BlockModels = BlockLooks.Smiley, UnlockType = SkinUnlockType.Progress, UnlockOrder = 2 },
        new() { Id = "PaperFold", BlockModels = BlockLooks.Paper, UnlockType = SkinUnlockType.Progress, UnlockOrder = 3 },

        new() { Id = "Gradient", BlockModels = BlockLooks.Sunset, UnlockType = SkinUnlockType.Level, UnlockOrder = 15 },
        new() { Id = "Bricks", BlockModels = BlockLooks.Bricks, UnlockType = SkinUnlockType.Level, UnlockOrder = 30 },
        new() { Id = "Neon", BlockModels = BlockLooks.Neon, UnlockType = SkinUnlockType.Level, UnlockOrder = 50 },
        new() { Id = "Ghost", BlockModels = BlockLooks.Mist, UnlockType = SkinUnlockType.Instagram },

        new() { Id = "Marble", BlockModels = BlockLooks.Marble, UnlockType = SkinUnlockType.EndlessMilestone, UnlockOrder = 1 },
        new() { Id = "Lava", BlockModels = BlockLooks.Lava, UnlockType = SkinUnlockType.EndlessMilestone, UnlockOrder = 2 },
        new() { Id = "Galaxy", BlockModels = BlockLooks.Galaxy, UnlockType = SkinUnlockType.EndlessMilestone, UnlockOrder = 3 },
        new() { Id = "Bubbly", BlockModels = BlockLooks.Bubbly, UnlockType = SkinUnlockType.Chest, UnlockOrder = 1 },
        new() { Id = "Cardboard", BlockModels = BlockLooks.Cardboard, UnlockType = SkinUnlockType.Chest, UnlockOrder = 2 },
        new() { Id = "Peach", BlockModels = BlockLooks.Peach, UnlockType = SkinUnlockType.Chest, UnlockOrder = 3 },
        new() { Id = "BlackLight", BlockModels = BlockLooks.BlackLight, UnlockType = SkinUnlockType.Chest, UnlockOrder = 4 },

        new()
        {
            Id = "Coins", LocalizedName = "Dravik.ChestGame.Skin.Coins", BlockModels = BlockLooks.Coins,
            UnlockType = SkinUnlockType.ChestGame, UnlockOrder = 1,
        },
        new()
        {
            Id = "Keys", LocalizedName = "Dravik.ChestGame.Skin.Keys", BlockModels = BlockLooks.Keys,
            UnlockType = SkinUnlockType.ChestGame, UnlockOrder = 2,
        },
        new() { Id = "Jewels", BlockModels = BlockLooks.Jewels, UnlockType = SkinUnlockType.ChestGame, UnlockOrder = 3 },
        new() { Id = "Casket", BlockModels = BlockLooks.Casket, UnlockType = SkinUnlockType.ChestGame, UnlockOrder = 4 },

        new() { Id = "Twistel", BlockModels = BlockLooks.Candy, UnlockType = SkinUnlockType.GiftBox, UnlockOrder = 1 },
        new() { Id = "Pink", BlockModels = BlockLooks.Wrapping, UnlockType = SkinUnlockType.GiftBox, UnlockOrder = 2 },
        new() { Id = "Triangle", BlockModels = BlockLooks.Mosaic, UnlockType = SkinUnlockType.GiftBox, UnlockOrder = 3 },
        new() { Id = "Color", BlockModels = BlockLooks.Carnival, UnlockType = SkinUnlockType.GiftBox, UnlockOrder = 4 },
        new() { Id = "Underwater", BlockModels = BlockLooks.Water, UnlockType = SkinUnlockType.Puzzle, UnlockOrder = 1 },
        new() { Id = "Fox", BlockModels = BlockLooks.Autumn, UnlockType = SkinUnlockType.Puzzle, UnlockOrder = 2 },
        new() { Id = "Somber", BlockModels = BlockLooks.Night, UnlockType = SkinUnlockType.Puzzle, UnlockOrder = 3 },
        new() { Id = "Sponge", BlockModels = BlockLooks.Sponge, UnlockType = SkinUnlockType.RewardedRandom, UnlockOrder = 1 },
        new() { Id = "Retro", BlockModels = BlockLooks.Pixels, UnlockType = SkinUnlockType.RewardedRandom, UnlockOrder = 2 },
        new() { Id = "Lizard", BlockModels = BlockLooks.Scales, UnlockType = SkinUnlockType.RewardedRandom, UnlockOrder = 3 },

        new() { Id = "Snow", BlockModels = BlockLooks.Snow, UnlockType = SkinUnlockType.Time, UnlockOrder = 1 * Day },
        new() { Id = "RoseGold", BlockModels = BlockLooks.RoseGold, UnlockType = SkinUnlockType.Time, UnlockOrder = 7 * Day },
        new()
        {
            Id = "Christmas22.ChristmasTree", LocalizedName = SkinPages.Seasonal + "Christmas22.ChristmasTree",
            BlockModels = BlockLooks.Fir, UnlockType = SkinUnlockType.Xmas2022,
        },
        new()
        {
            Id = "Christmas22.CandyCane", LocalizedName = SkinPages.Seasonal + "Christmas22.CandyCane",
            BlockModels = BlockLooks.CandyCane, UnlockType = SkinUnlockType.Xmas2022,
        },
        new()
        {
            Id = "Valentine23.Gem", LocalizedName = SkinPages.Seasonal + "Valentine23.Gem",
            BlockModels = BlockLooks.Ruby, UnlockType = SkinUnlockType.Valentine2023,
        },
        new()
        {
            Id = "Valentine23.Heart", LocalizedName = SkinPages.Seasonal + "Valentine23.Heart",
            BlockModels = BlockLooks.Sweetheart, UnlockType = SkinUnlockType.Valentine2023,
        },
        new()
        {
            Id = "Easter23.EasterChocolate", LocalizedName = SkinPages.Seasonal + "Easter23.EasterChocolate",
            BlockModels = BlockLooks.Chocolate, UnlockType = SkinUnlockType.Easter2023,
        },
        new()
        {
            Id = "Easter23.EasterEgg", LocalizedName = SkinPages.Seasonal + "Easter23.EasterEgg",
            BlockModels = BlockLooks.PaintedEgg, UnlockType = SkinUnlockType.Easter2023,
        },
        new()
        {
            Id = "vad.moonstone", LocalizedName = SkinPages.Seasonal + "vad.moonstone",
            BlockModels = BlockLooks.Moonstone, UnlockType = SkinUnlockType.Vad,
        },
        new()
        {
            Id = "vad.night.sky", LocalizedName = SkinPages.Seasonal + "vad.night.sky",
            BlockModels = BlockLooks.NightSky, UnlockType = SkinUnlockType.Vad,
        },
    ];
}
