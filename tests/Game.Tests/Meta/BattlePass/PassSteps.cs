/*
 * Sets up a game with the Christmas pass and gives the battle pass tests their shared steps and
 * lookups. Start writes its own settings first, then lets the caller's change adjust them, and
 * only then starts the host. The lookups ask the running game anew at each read, so they stay
 * valid after a restart. PayLevels and SellAll are changes to hand to Start.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass;
using Dravik.Meta.BattlePass.Seasons;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Ui.Widgets;

namespace Dravik.Tests.Meta.BattlePass;

/// <summary>Tests begin on 1 January, within the Christmas window.</summary>
static class PassSteps
{
    /// <summary>
    /// Xmas ends in a dot, so the name of a setting can be appended directly.
    /// </summary>
    public const string Id = "Xmas2022.20251217", Xmas = "Xmas Battle Pass Config.";

    public static BattlePassContext Passes => GameHost.Contexts.battlePass;

    public static BattlePassEntity Pass => new BattlePassConfigReference(SeasonThemes.Xmas).Pass!;

    /// <summary>
    /// Tokens counts only what lies above the last step reached: 25 tokens give (2, 0), not 25.
    /// </summary>
    public static (int Level, int Tokens) Progress => (Pass.battlePassLevel.Value, Pass.battlePassTokenAmount.Value);

    public static TileButton? Button => GameHost.Find("BattlePassButton")?.Get<TileButton>();

    /// <summary>In level 26, with a pass that has just begun and whose track is known. Its first levels cost 10, 15, 20 and 25.</summary>
    public static GameHost Start(Action<GameSetup>? change = null, params string[] with)
    {
        var setup = new GameSetup { Level = 26, With = ["Pass", .. with], Stored = { [Id + "_WasMainScreenSeenKey"] = 1 } };
        foreach (var (level, cost) in ((int[])[10, 15, 20, 25]).Index())
            setup.Config[$"{Xmas}BattlePassSettingsConfiguration.BattlePassInstanceLevelConfigurations.{level}.LevelUpCost"] = cost;
        // Runs last, so a test can override any of the values above.
        change?.Invoke(setup);
        return GameHost.Start(setup).Play();
    }

    public static void PayLevels(GameSetup setup)
    {
        setup.Config["Dravik.SkinsProgressionTrackEnabled"] = true;
        setup.Config[Xmas + "ReceiveTokensFromLevelComplete"] = true;
    }

    public static void SellAll(GameSetup setup)
    {
        setup.Config[Xmas + "LastChanceEnabled"] = true;
        // Sets the list of products as a whole, not one entry at a time.
        setup.Config["App.ScriptableProducts"] = new[]
        {
            new { Kind = "BattlePassGetAllRewards", ProductName = "Xmas All Rewards", StoreId = "xmas_all_rewards", ProductType = "Consumable" },
            new { Kind = "BattlePassTokensBooster", ProductName = "Xmas Tokens Booster", StoreId = "xmas_tokens_booster", ProductType = "Consumable" },
        };
    }

    public static RewardState StateOf(BattlePassTrackType track, int level) =>
        Passes.GetBattlePassRewards(Pass.Config.Id).ElementAt(2 * (level - 1) + (int)track).battlePassRewardState.Value;

    public static void Give(this GameHost game, int tokens)
    {
        Passes.CreateTokensReceivedEntity(Pass.Config, tokens, "test", 0);
        // Gives the systems time to book the tokens. The counter may still be running afterwards.
        game.Frames(2);
    }

    public static void OpenTrack(this GameHost game)
    {
        game.PressAtRest("BattlePassButton");
        game.Await("InfoButton");
    }

    public static void WinAndDecline(this GameHost game)
    {
        // Read before the win, since the count could already have risen by the time the popup is
        // closed.
        var done = LevelService.CompletedLevels;
        game.TakeOut();
        // The popup is there before its lower button takes clicks, so the wait is for the raycasts
        // and not for the view.
        game.Until(() => GameHost.Find<InteractiveCoinMultiplierView>()?.CancelGroup.BlocksRaycasts == true, 20);
        game.Click("DeclineButton");
        game.Until(() => LevelService.CompletedLevels > done);
        game.Play();
    }
}
