/*
 * Checks that the coin counter ends on the true balance and that coins fly to the right counter.
 * The first test changes the balance while the number is still running, hides the counter and
 * switches the language. The second pays from two points on the screen and follows the flying
 * coins frame by frame, first with a popup's counter on top, then without it, then with no active
 * counter.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Meta.Currency;
using Dravik.Tests.Levels.Flow;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Meta;

public sealed class CurrencyTests : LevelTests
{
    [Fact]
    public void The_counter_ends_on_the_balance_whatever_happens_while_it_counts()
    {
        using var game = Start();
        game.Seconds(1);
        var counter = GameHost.Find<CurrencyUiView>()!;
        Game.CollectCurrency(30);
        game.Frames(10);
        // Ten frames in, the number must still be on its way; otherwise the next payments would
        // not meet a running count.
        Assert.InRange(int.Parse(counter.MoneyText.Text), 1, 29);
        Game.CollectCurrency(5);
        Game.CollectCurrency(1);
        game.Seconds(2);
        Assert.Equal("36", counter.MoneyText.Text);

        // 36 - 20 + 4 = 20. The counter is hidden while it counts down and has to show the balance
        // at once when it returns, without finishing the old count.
        CurrencyService.TryTakeGoldCurrency(20);
        game.Frames(10);
        counter.SceneObject.SetActive(false);
        CurrencyService.AddGoldCurrency(4);
        counter.SceneObject.SetActive(true);
        Assert.Equal("20", counter.MoneyText.Text);
        game.Seconds(2);
        Assert.Equal("20", counter.MoneyText.Text);

        Game.CollectCurrency(1220);
        game.Seconds(2);
        Assert.Equal("1,240", counter.MoneyText.Text);
        GameHost.Contexts.app.ReplaceLanguage("Russian");
        game.Frames(2);
        Assert.Equal("1\u00A0240", counter.MoneyText.Text);
    }

    [Fact]
    public void Coins_fly_from_each_payment_to_the_counter_that_came_last()
    {
        using var game = Start();
        game.Seconds(1);
        var first = GameHost.Find<CurrencyUiView>()!;
        var popup = Game.CreateGamePopup("Dravik LevelCompletePopup");
        game.Seconds(1);
        var second = GameHost.Find<CurrencyUiView>()!;
        Assert.NotEqual(first, second);
        // A payment of 3 sends 3 coins, one of 100 sends just 12.
        Assert.Equal(3 + 12, Pay(second));
        popup.Close();
        game.Seconds(1);
        Assert.Equal(3 + 12, Pay(first));
        first.SceneObject.SetActive(false);
        Assert.Equal(0, Pay(first));

        int Pay(CurrencyUiView target)
        {
            Game.CollectCurrencyAt(new Vector2(0, 500), 3);
            Game.CollectCurrencyAt(new Vector2(900, 500), 100);
            // Keeps the largest number of coins seen in one frame and the shortest distance to the
            // target's icon. If no coin flies, nearest stays at float.MaxValue, so both sides of
            // the comparison below are false.
            var (most, nearest) = (0, float.MaxValue);
            for (var frame = 0; frame < 120; frame++)
            {
                game.Frames();
                var coins = GameHost.Find<FlyingCurrencyView>()!.Transform.Children.Where(coin => coin.SceneObject.ActiveSelf).ToList();
                most = Math.Max(most, coins.Count);
                foreach (var coin in coins) nearest = Math.Min(nearest, Vector3.Distance(coin.Position, target.Icon.Transform.Position));
            }
            Assert.Equal(most > 0, nearest < 40);
            Assert.Empty(Game.GetGroup(GameMatcher.CurrencyCollected));
            return most;
        }
    }
}
