/*
 * Checks which popup LevelEndPopups.ForComplete names for a won level, without starting a game.
 * The constructor fills the shared contexts with the shipped configuration and a player at level
 * 7, and the test then makes one rule after another hold. Rules made to hold earlier stay on, so a
 * changed answer also proves which rule goes first.
 */
using Dravik.App.Config;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Meta.Challenges;
using Dravik.Meta.GiftBoxes.Progress;
using Dravik.Meta.Skins;
using Dravik.Services.DravikConfiguration;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

public sealed class LevelEndPopupTests : IDisposable
{
    readonly Contexts contexts = Contexts.sharedInstance;

    public LevelEndPopupTests()
    {
        Content.Open(Path.Combine(System.AppContext.BaseDirectory, "content"));
        // Switch reads its texts through Content, so the content has to be open by now.
        Switch();
        contexts.game.SetCompletedLevels(7);
        contexts.game.SetCurrentLevel(7);
        contexts.game.SetLevelType("Normal");
    }

    /// <summary>
    /// Drops the shared contexts, so that the entities and settings made here don't reach a later
    /// test through them.
    /// </summary>
    public void Dispose() => Contexts.sharedInstance = null;

    [Fact]
    public void The_first_rule_that_holds_chooses_the_popup()
    {
        var game = contexts.game;
        Ends("Dravik LevelCompleteSkinPopup");
        Switch("Enabled");
        Ends("Dravik LevelCompleteGiftboxPopup");

        Switch("Enabled", "ChallengeOfferOnLevelComplete");
        var challenge = game.CreateEntity();
        challenge.AddChallengeLevel(0, ChallengeDifficulty.Normal);
        challenge.AddChallengeCosts(25);
        challenge.AddChallengeState(ChallengeState.Available);
        challenge.AddChallengeUnlockLevel(8);
        // With 7 levels completed, an unlock level of 8 leaves the gift box popup in place, and 9
        // brings the offer.
        Ends("Dravik LevelCompleteGiftboxPopup");
        challenge.ReplaceChallengeUnlockLevel(9);
        Ends("Dravik LevelCompleteChallengeOfferPopup");

        Switch("Enabled", "ChallengeOfferOnLevelComplete", "SkinsProgressionTrackEnabled");
        Ends("Dravik LevelCompleteSkinProgressionTrackPopup");

        SkinsFrom(level: 1);
        game.SetLevelEndOverridePopup("with skin", "without");
        var skin = game.CreateEntity();
        skin.AddSkinId("filled by levels");
        skin.AddSkinUnlockOrder(1);
        skin.AddSkinUnlockType(SkinUnlockType.Progress);
        Ends("with skin");
        // The first name needs a locked progress skin and a minimum level that is reached: 8 is
        // enough for this player, 9 is not.
        SkinsFrom(level: 9);
        Ends("without");
        SkinsFrom(level: 8);
        Ends("with skin");
        skin.isSkinUnlocked = true;
        Ends("without");
    }

    void Ends(string popup) => Assert.Equal(popup, LevelEndPopups.ForComplete(contexts));

    void SkinsFrom(int level) => contexts.config.ReplaceSkinConfig(ConfigFile.Parse<SkinConfig>(Content.Text("configs/Dravik SkinConfig")!
        .Replace("\"MinLevelForProgressSkin\": 1", $"\"MinLevelForProgressSkin\": {level}", StringComparison.Ordinal)));

    /// <summary>
    /// Starts from the shipped texts at each call, so a switch that isn't named falls back to its
    /// shipped value.
    /// </summary>
    void Switch(params string[] on)
    {
        contexts.config.ReplaceDravikConfig(ConfigFile.Parse<DravikConfig>(Switched("configs/Dravik")));
        contexts.config.ReplaceGiftBoxConfig(ConfigFile.Parse<GiftBoxConfig>(Switched("configs/GiftBoxConfig")));

        // The quotes make a name match only as a whole key: "Enabled" leaves
        // "SkinsProgressionTrackEnabled" alone.
        string Switched(string file) =>
            on.Aggregate(Content.Text(file)!, (text, name) => text.Replace($"\"{name}\": false", $"\"{name}\": true", StringComparison.Ordinal));
    }
}
