/*
 * Checks what is stored for the player and what happens when storing or reading goes wrong. The
 * first tests use the user data and the wallet within one game. The later ones create a data
 * folder, run one or more hosts on it one after the other and look at the files between or during
 * the runs. A host must be disposed before its folder is deleted, which is why the deletion comes
 * after the `using` blocks.
 */
using Dravik.App.Games;
using Dravik.App.UserData;
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Meta.Currency;
using Dravik.Ui.Popups;
using Dravik.Util.Preferences;
using Dravik.Util.Time;
using Xunit;

namespace Dravik.Tests.App;

public class UserDataTests
{
    static Contexts Contexts => GameHost.Contexts;

    [Fact]
    public void What_is_missing_takes_its_default_for_good()
    {
        using var game = new GameHost();
        var data = BackendService.Instance.GetUserData();
        // The default is written to the store, not just returned. The later default of 7 therefore
        // finds a value and changes nothing.
        data.SetDefaultInt("Lives", 5);
        Assert.Equal(5, data.GetInt("Lives"));
        data.SetDefaultInt("Lives", 7);
        Assert.Equal(5, data.GetInt("Lives"));
    }

    [Fact]
    public void A_damaged_value_is_set_aside_and_costs_nothing_else()
    {
        using var game = new GameHost() { ExpectsErrors = true };
        var data = BackendService.Instance.GetUserData();
        data.SetObject<int[]>("Record", [1, 2]);
        Assert.Equal([1, 2], data.GetObject<int[]>("Record")!);
        // Cut off before the closing bracket, so it can't be read as an array.
        data.SetString("Record", "[1, 2");
        Assert.Null(data.GetObject<int[]>("Record"));
        // The second read is silent: the damaged text has already been moved to "Record.Damaged",
        // so the key is merely missing and the error count stays at one.
        Assert.Null(data.GetObject<int[]>("Record"));
        Assert.Single(game.Errors);
        Assert.Equal("[1, 2", data.GetString("Record.Damaged"));
        // A good value makes the copy set aside pointless, so writing one removes it.
        data.SetObject<int[]>("Record", [3]);
        Assert.False(data.HasKey("Record.Damaged"));
    }

    [Fact]
    public void A_payment_is_whole_or_nothing()
    {
        using var game = new GameHost() { ExpectsErrors = true };
        game.Until(() => Contexts.app.isActiveGame);
        var heard = new List<int>();
        var wallet = BackendService.Instance.GetWallet();
        // Subscribed first on purpose. Its exception must neither undo the payment nor keep the
        // next listener from hearing the balance.
        wallet.OnBalanceChanged += (_, _) => throw new InvalidOperationException("A broken counter");
        wallet.OnBalanceChanged += (_, balance) => heard.Add(balance);

        CurrencyService.AddGoldCurrency(30);
        Assert.False(CurrencyService.TryTakeGoldCurrency(31));
        Assert.False(CurrencyService.TryTakeGoldCurrency(-5));
        Assert.True(CurrencyService.TryTakeGoldCurrency(10));
        Assert.True(CurrencyService.TryTakeGoldCurrency(20));
        // Adding 30, then taking 10 and 20, gives three balances. The refused payments, one too
        // large and one negative, raise no event, and the amount spent is 10 + 20 = 30.
        Assert.Equal([30, 20, 0], heard);
        Assert.Equal(30, PlayerPrefs.GetInt("Game.CurrencySpent.GC"));

        CurrencyService.AddGoldCurrency(-1);
        CurrencyService.AddGoldCurrency(int.MaxValue);
        // One more than `int.MaxValue` would wrap around to a negative balance; instead the
        // balance stays at the limit.
        CurrencyService.AddGoldCurrency(1);
        Assert.Equal(int.MaxValue, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void Settings_and_the_day_of_the_first_start_outlive_games_and_restarts()
    {
        // Three hosts use this folder in turn: the first stores the settings, the second reads
        // them back, and the third meets a damaged install date.
        var folder = GameHost.NewDataFolder();
        try
        {
            DateTime installed;
            using (var game = new GameHost(new() { DataFolder = folder }))
            {
                game.Until(() => Contexts.app.isActiveGame);
                installed = Contexts.app.appInstall.Value;
                Contexts.audio.isMuted = true;
                Contexts.app.isVibrationEnabled = false;
                game.Frames();
                // Switches to the same game, which goes through leaving and loading again.
                // Settings belong to the app and must not be reset by that.
                GameSwitcherService.Instance.SwitchGame("Dravik");
                game.Frames(3);
                Assert.True(Contexts.audio.isMuted);
                Assert.True(Contexts.app.isCloudSaveLoaded);
            }
            using (var game = new GameHost(new() { DataFolder = folder }))
            {
                game.Until(() => Contexts.app.isActiveGame);
                Assert.True(Contexts.audio.isMuted);
                // The stored setting has to reach the audio source as well, not just the flag in
                // the context.
                Assert.True(Contexts.audio.appAudioSource.Value.Mute);
                Assert.False(Contexts.app.isVibrationEnabled);
                Assert.Equal(installed, Contexts.app.appInstall.Value);
                // Twenty digits are more than a 64-bit integer can hold, so the next start can't
                // read the value and takes the current day in its place.
                PlayerPrefs.SetString("Rovudez.App.Install", "99999999999999999999");
            }
            using (var game = new GameHost(new() { DataFolder = folder }) { ExpectsErrors = true })
            {
                game.Until(() => Contexts.app.isActiveGame);
                Assert.Equal(TimeService.Instance.UtcNow.Date, Contexts.app.appInstall.Value.Date);
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void The_player_learns_that_nothing_is_saved()
    {
        var folder = GameHost.NewDataFolder();
        using (var game = new GameHost(new() { DataFolder = folder }) { ExpectsErrors = true })
        {
            game.Until(() => Contexts.app.isActiveGame);
            // Writes what the start has left to save, so that the second flush is the one that
            // meets the obstacle.
            PreferenceStore.Current.Flush();
            // A directory with the name of the file to be written makes the write fail without
            // changing any rights on the folder.
            Directory.CreateDirectory(Path.Combine(folder, "progress.json.new"));
            // Gives the second flush something to write.
            PlayerPrefs.SetInt("Something", 1);
            PreferenceStore.Current.Flush();
            game.Until(() => GameHost.Find("ConfirmButton") != null);
            Assert.Contains("no permission", GameHost.Find<GenericPopupView>()!.Description.Text);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Progress_that_cant_be_opened_ends_the_start_and_stays_as_it_is()
    {
        var folder = GameHost.NewDataFolder();
        var file = Path.Combine(folder, "progress.json");
        // An empty body is enough: starting at level 7 and closing leaves a progress file behind.
        using (GameHost.Start(new() { Level = 7, Options = options => options with { DataFolder = folder } })) { }
        var content = File.ReadAllText(file);
        // Holds the file without sharing, so the game can't open it. The game is the inner `using`
        // and is disposed first, so the file stays locked until the game has closed completely.
        using (new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None))
        using (var game = new GameHost(new() { DataFolder = folder }) { ExpectsErrors = true })
        {
            game.Frames();
            game.Click("QuitButton");
            Assert.Equal((true, 1), (game.Host.IsQuitting, game.Host.ExitCode));
        }
        // Progress that can't be opened isn't treated as missing; a fresh file in its place would
        // cost the player everything.
        Assert.Equal(content, File.ReadAllText(file));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_player_learns_where_damaged_progress_was_put()
    {
        var folder = GameHost.NewDataFolder();
        // The previous copy is damaged too, so there is nothing to fall back on and the player has
        // to be told.
        foreach (var name in (string[])["progress.json", "progress.json.previous"]) File.WriteAllText(Path.Combine(folder, name), "{");
        using (var game = new GameHost(new() { DataFolder = folder }) { ExpectsErrors = true })
        {
            game.Until(() => GameHost.Find<GenericPopupView>() != null);
            Assert.Contains(folder, GameHost.Find<GenericPopupView>()!.Description.Text);
            game.Seconds(1);
            game.Click("ConfirmButton");
            // Both files are kept under new names, one for each damaged file, in the folder that
            // the popup names.
            Assert.Equal(2, Directory.GetFiles(folder, "*.damaged-*").Length);
        }
        // This host expects no errors: the damaged files are out of the way, so the second start
        // neither fails nor tells the player again.
        using (var game = new GameHost(new() { DataFolder = folder }))
        {
            game.Until(() => Contexts.app.isGameReady);
            game.Seconds(1);
            Assert.Null(GameHost.Find<GenericPopupView>());
        }
        Directory.Delete(folder, recursive: true);
    }
}
