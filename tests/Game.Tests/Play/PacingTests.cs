using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Engine.Input;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.Combo;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Xunit;
using Xunit.Abstractions;

namespace Dravik.Tests.Play;

/// <summary>The puzzle comes first: what somebody meets who hurries through the shipped game and watches no video.</summary>
public sealed class PacingTests(ITestOutputHelper output)
{
    static readonly GameSetup december = new() { With = FeatureSwitches.All, Date = new(2026, 12, 20, 12, 0, 0) };

    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void Popups_are_few_and_coins_keep_their_worth()
    {
        using var game = GameHost.Start(december);
        var prices = SkinPrices();
        var diary = new Diary(game);
        diary.PlayUntil(100);
        var (levels, coinsAt100) = (diary.Levels[..100], CurrencyService.GetGoldCurrencyBalance());
        diary.PlayUntil(150);
        var coinsAt150 = CurrencyService.GetGoldCurrencyBalance();

        var popups = levels.Average(level => level.Popups.Count);
        var waits = levels.Select(level => level.SecondsToNext).OfType<double>().ToArray();
        var skins = Enumerable.Range(1, prices.Length).Count(count => prices[..count].Sum() <= coinsAt100);
        output.WriteLine($"{popups} popups a level, at most {levels.Max(level => level.Popups.Count)}; {waits.Length} waits of {waits.Min():0.0} to {waits.Max():0.0} s");
        output.WriteLine($"{coinsAt100} coins and {skins} skins at level 100; {coinsAt150} of {prices.Sum()} coins at level 150");
        foreach (var (index, level) in levels.Index()) output.WriteLine($"{index + 1}: {level.SecondsToNext:0.0} {string.Join(", ", level.Popups)}");

        Assert.Empty(diary.Intrusions);
        Assert.InRange(popups, 0.5, 2);
        Assert.All(levels, level => Assert.InRange(level.Popups.Count, 0, 4));
        Assert.InRange(waits.Length, 30, 100);
        Assert.InRange(100.0 / skins, 5, 8);
        Assert.True(coinsAt150 < prices.Sum(), "Nothing is left to save for.");
    }

    [Fact]
    public void What_a_crowded_start_has_no_room_for_comes_a_level_later()
    {
        using var game = GameHost.Start(december with { Level = 28 });
        var diary = new Diary(game);
        diary.PlayUntil(35);
        foreach (var level in diary.Levels) output.WriteLine(string.Join(", ", level.Popups));

        Assert.Empty(diary.Intrusions);
        Assert.All(diary.Levels, level => Assert.InRange(level.Popups.Count, 0, 4));
        Assert.All(["DailyReward", "PassIntro", "MatchModeOffer"],
            name => Assert.Contains(diary.Levels.SelectMany(level => level.Popups), popup => popup.Contains(name)));
    }

    /// <summary>Of all that coins can buy, the cheapest first.</summary>
    static int[] SkinPrices() =>
    [
        .. SkinService.GetSkinTypes()
            .SelectMany(type => SkinService.GetLockedSkins(type, SkinUnlockType.Money).Select((_, bought) => GameHost.Contexts.config.skin.GetThemeCost(bought + 1)))
            .Concat(SkinService.GetLockedSkins(SkinUnlockType.Buy).Select(skin => skin.UnlockOrder))
            .Order(),
    ];

    sealed class Level
    {
        /// <summary>Without the menu, the pass's screen that its intro's button opens, and the level's own end: combo and last card.</summary>
        public List<string> Popups { get; } = [];

        /// <summary>From the last block until the next level's blocks, lesson or offer can be clicked. None where a prize came between.</summary>
        public double? SecondsToNext { get; set; }
    }

    /// <summary>Looks on in every frame.</summary>
    sealed class Diary
    {
        readonly Group<GameEntity> modals = Game.GetGroup(GameMatcher.ModalCategory.NoneOf(GameMatcher.Destroyed));
        readonly Group<GameEntity> blocks = Game.GetGroup(BlockService.BlockMatcher);
        readonly HashSet<GameEntity> seen = [];
        readonly AutoPlayer player;
        Level? emptied;
        int framesSinceLastBlock;
        bool hadPrize;

        public Diary(GameHost game)
        {
            player = new(game, new(SeededAttribute.NextSeed()));
            NotePopups();
            game.AfterFrame += NotePopups;
            game.AfterFrame += NoteWait;
        }

        public List<Level> Levels { get; } = [new()];

        public List<string> Intrusions { get; } = [];

        public void PlayUntil(int goal)
        {
            for (var (level, patience) = (-1, 0); LevelService.CompletedLevels < goal || AutoPlayer.MustWait; patience--)
            {
                if (level != LevelService.CompletedLevels) (level, patience) = (LevelService.CompletedLevels, 10_000);
                if (patience == 0) Assert.Fail($"The player doesn't get on:\n{string.Join("\n", player.Memory)}");
                player.Hurry();
            }
        }

        void NotePopups()
        {
            foreach (var modal in modals)
            {
                if (!modal.hasView || !seen.Add(modal)) continue;
                var (view, name) = (modal.view.Value, modal.view.Value.sceneObject.Name);
                if (name.Contains("MainMenu") || view is BattlePassMainScreenView) continue;
                if (modals.Count(open => open.modalCategory.Value != ModalCategory.Screen) > 1) Intrusions.Add($"{Levels.Count}: {name} over another popup");
                if (view is LevelEndPopupView) Levels.Add(new());
                if (view is LevelEndPopupView or ComboResultModalUiPopup) continue;
                if (Pointer.IsHeld()) Intrusions.Add($"{Levels.Count}: {name} under the pointer");
                Levels[^1].Popups.Add(name);
                hadPrize |= emptied == Levels[^1];
            }
        }

        void NoteWait()
        {
            framesSinceLastBlock++;
            if (emptied == null)
            {
                if (blocks.Count == 0) (emptied, framesSinceLastBlock, hadPrize) = (Levels[^1], 0, false);
            }
            else if (emptied != Levels[^1] && blocks.Count > 0 && (!AutoPlayer.MustWait || Levels[^1].Popups.Count > 0))
            {
                if (!hadPrize) emptied.SecondsToNext = framesSinceLastBlock / 60.0;
                emptied = null;
            }
        }
    }
}
