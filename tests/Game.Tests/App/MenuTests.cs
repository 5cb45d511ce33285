/*
 * Walks through the main menu and the screens around it with clicks and keys, as a player would:
 * in and out of the game, into the modes, over to skins and settings. Most waits are there because
 * screens move in and out over time, and a few tests act in the middle of such a move on purpose.
 * The sound test runs two games on one data folder to see what is stored. The high score test
 * leaves the screens aside and executes three systems by hand.
 */
using Dravik.App.MainMenu;
using Dravik.App.Rounds;
using Dravik.App.Settings;
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Levels.Hud;
using Dravik.Levels.Kinds;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Daily;
using Dravik.Meta.Modes.Colors;
using Dravik.Meta.Modes.Endless;
using Dravik.Meta.Skins.Selector;
using Dravik.Services.Consent;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests.App;

public class MenuTests
{
    static Contexts Contexts => GameHost.Contexts;
    static bool IsMenuOpen => ModalService.HasScreen<MainMenuView>();

    [Fact]
    public void The_menu_gives_way_to_the_game_and_comes_back()
    {
        using var game = new GameHost();
        game.Until(() => IsMenuOpen);
        game.Seconds(1);
        Assert.True(Contexts.app.isGameReady);
        // At the first menu Escape has no effect. Further down the same key closes a menu that was
        // opened from the game.
        game.Press(Key.Escape);
        Assert.True(IsMenuOpen);

        game.Click("PlayButton");
        game.Seconds(1);
        Assert.False(IsMenuOpen);
        Assert.False(Contexts.gameState.isPause);

        game.Press(Key.Escape);
        game.Seconds(1);
        Assert.True(IsMenuOpen);
        Assert.True(Contexts.gameState.isPause);
        // The pause button is gone while the menu covers the game.
        Assert.Null(GameHost.Find<PauseButton>());
        game.Press(Key.Escape);
        game.Seconds(1);
        Assert.False(IsMenuOpen);

        Contexts.game.hasPauseNotification = true;
        game.Frames();
        Assert.True(GameHost.Find<PauseButton>()!.Notification.Active);
        // Opening the menu through the button also clears the notification, without waiting for a
        // frame.
        game.Click("PauseButton");
        Assert.False(Contexts.game.hasPauseNotification);
        game.Frames();
        Assert.True(IsMenuOpen);
    }

    [Theory]
    [InlineData("EndlessButton", typeof(EndlessKind))]
    [InlineData("ColorModeButton", typeof(ColorKind))]
    public void The_plain_menu_leads_into_each_mode_too(string button, Type mode)
    {
        // The switched off setting selects the plain menu, which must offer the same two modes.
        using var game = GameHost.Start(new() { Level = 41, With = ["Endless", "Colors"], Config = { ["Dravik.MainMenuButtonsEnabled"] = false } }).Play();
        game.Press(Key.Escape);
        game.PressAtRest(button);
        game.Until(() => LevelService.Kind?.GetType() == mode);
    }

    [Fact]
    public void The_menu_says_which_games_any_other_one_gives_up()
    {
        using var game = GameHost.Start(new()
        {
            Level = 41,
            With = ["Endless", "Colors"],
            Stored = { ["Dravik.GameMechanics.TutorialSeen.rotate_blocks"] = 1, ["COLOR_MODE_TUTORIAL_SEEN"] = 1 },
        }).Play();
        // An ordinary level can be left without loss, so the menu gives no warning. Both kinds of
        // challenge and the color mode bring the warning up, and the endless mode does not.
        Assert.False(IsWarning());
        Assert.True(IsWarningOver(new ListedChallenge(0, ChallengeDifficulty.Normal)));
        Assert.True(IsWarningOver(new DailyChallenge(DailyChallengeService.Config.GetActiveSet().GetDay(new(2026, 1, 1)), isFree: true)));
        Assert.True(IsWarningOver(new ColorKind()));
        Assert.False(IsWarningOver(new EndlessKind()));

        // Entering a kind is not finished when the call returns, so the helper waits until this
        // very instance is the current one and then gives the screens two seconds.
        bool IsWarningOver(LevelKind kind)
        {
            LevelService.Enter(kind);
            game.Until(() => LevelService.Kind == kind);
            game.Seconds(2);
            return IsWarning();
        }

        // Opens the menu and leaves it open. The next call of IsWarningOver therefore enters its
        // kind from an open menu.
        bool IsWarning()
        {
            game.Press("PauseButton");
            game.Seconds(1);
            Assert.True(IsMenuOpen);
            return GameHost.Find("GivesUp") != null;
        }
    }

    [Fact]
    public void The_back_key_leaves_what_opened_over_the_menu_while_it_moved_in()
    {
        using var game = new GameHost();
        game.Until(() => IsMenuOpen);
        LevelService.StartLevel(60);
        game.Seconds(1);
        game.Click("PlayButton");
        game.Seconds(1);
        game.Press(Key.Escape);
        // Invoked directly after Escape with no wait in between, so the skin screen opens while
        // the menu is still moving in. The next Escape must close only the skin screen.
        GameHost.Find<CustomSkinButton>()!.Button.InvokeButtonClick();
        game.Seconds(1);
        Assert.NotNull(GameHost.Find<SkinScreenView>());
        game.Press(Key.Escape);
        game.Seconds(1);
        Assert.Equal((null, true), (GameHost.Find<SkinScreenView>(), IsMenuOpen));
    }

    [Fact]
    public void The_settings_rows_stand_in_the_middle_though_a_screen_opened_over_them_on_their_way()
    {
        using var game = new GameHost();
        game.Until(() => IsMenuOpen);
        game.Seconds(1);
        Contexts.game.CreateGameScreen("SettingsScreen");
        // Ten frames are too few for the settings to arrive, so the help desk screen covers them
        // on their way.
        game.Frames(10);
        var cover = Contexts.game.CreateGameScreen("HelpDeskScreen");
        game.Seconds(1);
        cover.Close();
        game.Seconds(1);

        var settings = GameHost.Find<SettingsScreenView>()!;
        // The row is compared with its section in world position, which shows a row that stopped
        // short even if its own layout values look right.
        Assert.Equal(settings.SectionContent.Transform.Position.X, settings.SoundButton.Transform.Parent!.Position.X, tolerance: 0.1f);
    }

    [Fact]
    public void Sound_is_switched_in_the_settings_and_stays_so()
    {
        // Both games below use this folder, so the second one starts with what the first one
        // stored.
        var folder = GameHost.NewDataFolder();
        using (var game = new GameHost(new() { DataFolder = folder }))
        {
            OpenSettings(game);
            game.Click("SoundSwitch");
            game.Frames(2);
            Assert.True(Contexts.audio.isMuted);
            Assert.False(GameHost.Find<SettingsScreenView>()!.SoundSwitch.IsToggled);
            // Changing the state from outside must move the switch as well. The click after it
            // mutes the sound again, and that is what the second game has to find.
            Contexts.audio.isMuted = false;
            game.Frames(2);
            Assert.True(GameHost.Find<SettingsScreenView>()!.SoundSwitch.IsToggled);
            game.Click("SoundSwitch");
            game.Press(Key.Escape);
            game.Seconds(1);
            Assert.False(ModalService.HasScreen<SettingsScreenView>());
            Assert.True(IsMenuOpen);
        }
        using (var game = new GameHost(new() { DataFolder = folder }))
        {
            // A returning player finds the first menu standing there.
            game.Until(() => GameHost.Find<MainMenuView>() != null);
            game.Frames(2);
            // Zero means that the menu stands in its place from the beginning and does not slide
            // in.
            Assert.Equal(0, GameHost.Find<MainMenuView>()!.Rect.AnchorMin.X);
            OpenSettings(game);
            Assert.False(GameHost.Find<SettingsScreenView>()!.SoundSwitch.IsToggled);
        }
        // Deleted only after both games are disposed, since they work in this folder.
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Who_refused_consent_is_reminded_after_a_while()
    {
        using var game = new GameHost();
        game.Until(() => IsMenuOpen);
        game.Seconds(1);
        var reminder = GameHost.Find<MainMenuView>()!.PrivacyReminder;
        Assert.False(reminder.IsActiveAndEnabled);
        // The new status is followed by an event entity, and after the two together the reminder
        // is expected to appear.
        Contexts.app.ReplaceGdprAdvertising(GdprStatus.OptOut);
        Contexts.app.CreateEntity().isGdprConsentUpdated = true;
        game.Seconds(1.9);
        Assert.True(reminder.IsActiveAndEnabled);
        // After 1.9 seconds the reminder is visible but has not begun to move, so this is its
        // starting height. Within another 2.5 seconds it comes down by 150 and can be pressed.
        var start = reminder.Rect.AnchoredPosition.Y;
        Assert.False(reminder.IsInteractable);
        game.Seconds(2.5);
        Assert.True(reminder.IsInteractable);
        Assert.Equal(start - 150, reminder.Rect.AnchoredPosition.Y, 0.01);
        // Disabling ads hides the reminder in the next frame, although consent is still refused.
        Contexts.app.areAdsDisabled = true;
        game.Frames();
        Assert.False(reminder.IsActiveAndEnabled);
    }

    [Fact]
    public void Only_a_better_score_is_kept()
    {
        using var game = new GameHost();
        game.Until(() => Contexts.app.isActiveGame);
        PlayerPrefs.SetInt("Dravik.HighScore", 10);
        // The systems are run by hand, apart from those of the game. The stored 10 has to be in
        // place before they are initialised.
        var rounds = new Systems().Add(new HighScoreUserDataSystem(Contexts)).Add(new StartRoundSystem(Contexts)).Add(new HighScoreSystem(Contexts)).CommitChanges();
        rounds.ActivateReactiveSystems();
        rounds.Initialize();
        Contexts.gameState.isStartRound = true;
        rounds.Execute();
        Assert.Equal(0, Contexts.gameState.score.Value);
        // An equal score keeps 10, a score of 11 replaces it, and 3 leaves 11 in place.
        foreach (var (score, best) in new[] { (10, 10), (11, 11), (3, 11) })
        {
            Contexts.gameState.ReplaceScore(score);
            rounds.Execute();
            rounds.Execute();
            Assert.Equal(best, PlayerPrefs.GetInt("Dravik.HighScore", 0));
        }
    }

    /// <summary>
    /// Returns only after the settings have had time to move in, so the caller can click their
    /// switches at once.
    /// </summary>
    static void OpenSettings(GameHost game)
    {
        game.Until(() => IsMenuOpen);
        game.Seconds(1);
        game.Click("SettingsButton");
        game.Seconds(1.5);
    }
}
