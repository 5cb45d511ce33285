using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins;
using Dravik.Ui.Modals;
using Xunit;
using Xunit.Abstractions;

namespace Dravik.Tests.Play;

public sealed class PacingTests(ITestOutputHelper output)
{
    [Fact]
    public void Probe()
    {
        using var game = GameHost.Start(new() { With = FeatureSwitches.All, Date = new(2026, 12, 10, 12, 0, 0) });
        var player = new AutoPlayer(game, new(1));
        var G = GameHost.Contexts.game;
        var seen = new HashSet<GameEntity>();
        var frame = 0; var last = 0; var lvl = 0; var line = ""; var t = System.Diagnostics.Stopwatch.StartNew(); var empty = false;
        File.WriteAllText("/tmp/pacing.txt", "");
        game.AfterFrame += () =>
        {
            frame++;
            var modals = G.GetGroup(GameMatcher.ModalCategory.NoneOf(GameMatcher.Destroyed));
            foreach (var m in modals) if (m.hasView && seen.Add(m)) line += $" {m.view.Value.sceneObject.Name}@{(empty ? frame - last : -1)}{(modals.Count > 1 ? "!TWO" : "")}{(Pointer.IsHeld() ? "!PTR" : "")}";
            var n = G.GetGroup(Dravik.Puzzle.Blocks.BlockService.BlockMatcher).Count;
            if (n == 0 && !empty) (empty, last) = (true, frame);
            if (empty && n > 0 && !AutoPlayer.MustWait)
            {
                File.AppendAllText("/tmp/pacing.txt", $"{LevelService.CompletedLevels} c={CurrencyService.GetGoldCurrencyBalance()} gap={frame - last} next={n} t={t.Elapsed.TotalSeconds:0}{line}\n");
                (empty, line) = (false, "");
            }
        };
        for (var p = 0; LevelService.CompletedLevels < 100; p++)
        {
            if (lvl != LevelService.CompletedLevels) (lvl, p) = (LevelService.CompletedLevels, 0);
            Assert.True(p < 5000, line + string.Join("\n", player.Memory.TakeLast(5)));
            if (p % 300 == 299 && ModalService.HasAnyModalUi) { line += " STUCK:" + player.Memory.Last(); for (var i = 0; i < 200 && ModalService.HasAnyModalUi; i++) player.Act(); }
            player.Hurry();
        }
        output.WriteLine("");
    }
}
