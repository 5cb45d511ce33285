/*
 * Tests buttons, switches, labels and panels inside the running game, using one view that holds a
 * sample of each. Start registers the blueprints, waits for the game to become active, places the
 * view and returns it with its host, which each test must dispose. Input goes through the host's
 * simulated pointer, and results are read from listeners, colours, texts and the count of audio
 * requests.
 */
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Xunit;

namespace Dravik.Tests.Ui;

public class WidgetTests
{
    sealed class WidgetsView : EngineView
    {
        public UiButton Plain = null!;
        public UiButton Reward = null!;
        public UiSwitch Toggle = null!;
        public UiLabel Written = null!;
        public UiLabel Known = null!;
        public UiLabel Filled = null!;
        public UiElement Panel = null!;
        public UiPulse Pulse = null!;
    }

    /// <summary>
    /// Builds the sample view. The heights 0.9, 0.6 and 0.4 keep the clickable controls apart, and
    /// the three labels differ in where their text comes from: set by hand, from a key, or filled
    /// in later by a test.
    /// </summary>
    [Blueprint("Widgets")]
    static SceneObject Widgets()
    {
        var box = Build.View(out WidgetsView view);
        var panel = box.Area(700, 900);
        panel.Rect.At(0.5f, 0.5f);
        view.Panel = panel.SceneObject.Add<UiElement>();
        view.Plain = panel.Button("LevelFail.Continue").At(0.5f, 0.9f);
        view.Pulse = view.Plain.SceneObject.Add<UiPulse>();
        // Ties the pulse to the button, so that it stops and resumes with the button's enabled
        // state.
        view.Plain.Animations = [view.Pulse];
        view.Reward = panel.Button("LevelFail.Continue", UiButtonStyle.Reward).At(0.5f, 0.6f);
        view.Toggle = panel.Switch().At(0.5f, 0.4f);
        view.Written = panel.Title();
        view.Written.Text = "12";
        view.Known = panel.Title("LevelFail.Continue");
        view.Filled = panel.Title();
        return box;
    }

    static (GameHost Game, WidgetsView View) Start()
    {
        Blueprints.Register(typeof(WidgetTests).Assembly);
        var game = new GameHost();
        // The view can only be placed once the game is active; the two frames after its creation
        // let the systems build it before Find looks for it.
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        GameHost.Contexts.game.CreateUnsafeForegroundCanvasView("Widgets");
        game.Frames(2);
        return (game, GameHost.Find<WidgetsView>()!);
    }

    static ThemeConfig Theme => GameHost.Contexts.config.theme;

    /// <summary>Counts what the interface plays; requests live for one frame.</summary>
    static List<float> RecordSounds()
    {
        var pitches = new List<float>();
        // Adds an entry when a request is removed, so a sound counts once its frame is over. The
        // entries are all 0: only their number matters. Call it after Start, which brings up the
        // contexts it listens to.
        GameHost.Contexts.audio.GetGroup(AudioMatcher.Audio).OnEntityRemoved += _ => pitches.Add(0);
        return pitches;
    }

    [Fact]
    public void A_button_sounds_and_sinks_only_for_a_listener_and_a_pitched_one_sounds_twice()
    {
        var (game, view) = Start();
        using var _ = game;
        var sounds = RecordSounds();
        var clicks = 0;
        game.Click("Plain");
        // Nobody listens to the button yet, so the click must stay silent.
        Assert.Empty(sounds);

        view.Plain.AddClickListener(_ => clicks++);
        view.Reward.AddClickListener(_ => clicks++);
        game.Click("Plain");
        Assert.Single(sounds);
        game.Click("Reward");
        // One sound from the plain button and two from the reward button make three.
        Assert.Equal(3, sounds.Count);
        Assert.Equal(2, clicks);

        view.Plain.IsInteractable = false;
        game.Click("Plain");
        Assert.Equal(2, clicks);
        // A button that merely isn't interactable keeps its normal colour. Only being disabled, as
        // in the panel test, turns it to DisabledColor.
        Assert.Equal(Theme.Button.UpColor, view.Plain.Image.Color);
    }

    [Fact]
    public void A_disabled_panel_greys_its_controls_stops_them_and_takes_their_input()
    {
        var (game, view) = Start();
        using var _ = game;
        var clicks = 0;
        view.Plain.AddClickListener(_ => clicks++);
        // Only the panel is switched off; the controls have to take over its state from above. The
        // switch starts toggled on, so it staying on shows that the click didn't reach it.
        view.Panel.IsEnabled = false;
        game.Click("Plain");
        game.Click("Toggle");
        Assert.Equal(0, clicks);
        Assert.True(view.Toggle.IsToggled);
        Assert.Equal(Theme.Button.DisabledColor, view.Plain.Image.Color);
        Assert.False(view.Pulse.Active);

        view.Panel.IsEnabled = true;
        game.Click("Plain");
        Assert.Equal(1, clicks);
        Assert.Equal(Theme.Button.UpColor, view.Plain.Image.Color);
        Assert.True(view.Pulse.Active);
    }

    [Fact]
    public void Sliding_off_a_switch_toggles_it_once()
    {
        var (game, view) = Start();
        using var _ = game;
        var told = 0;
        view.Toggle.AddToggleListener(_ => told++);
        var sounds = RecordSounds();
        game.Click("Toggle");
        Assert.False(view.Toggle.IsToggled);

        // One press that leaves the switch by 200 upwards, comes back and is released there. Press
        // has no position of its own and relies on the pointer still being where Click left it.
        var place = view.Toggle.Transform.Position;
        game.Host.Press();
        game.Frames();
        game.Host.MovePointer(new(place.X, place.Y + 200));
        game.Frames();
        game.Host.MovePointer(new(place.X, place.Y));
        game.Frames();
        game.Host.Release();
        game.Frames();
        Assert.True(view.Toggle.IsToggled);
        // The click and the slide count once each, for listeners and sounds alike.
        Assert.Equal((2, 2), (told, sounds.Count));

        // Sets the value that the switch already has: the listener is told all the same, which
        // makes three, but no sound is added.
        view.Toggle.SetIsToggled(true, animated: false);
        game.Frames();
        Assert.Equal((3, 2), (told, sounds.Count));
    }

    [Fact]
    public void Language_and_theme_change_all_that_is_shown_and_the_rest_when_it_appears()
    {
        var (game, view) = Start();
        using var _ = game;
        var english = view.Known.Text;
        // Hidden and disabled before the change, so this label misses it and has to catch up when
        // it is shown again.
        view.Known.SceneObject.SetActive(false);
        view.Known.UiElement.IsEnabled = false;
        view.Filled.Localize(texts => texts.GameMenuLevel("7"));
        Assert.Equal("Level 7", view.Filled.Text);
        GameHost.Contexts.app.ReplaceLanguage("Russian");
        GameHost.Contexts.config.ReplaceThemeConfig(ShippedThemes.DarkSkin);
        game.Frames(2);
        Assert.NotEqual(english, view.Plain.Text);
        // Text set by hand survives the change of language, while the function given to Localize
        // is evaluated again with its argument 7.
        Assert.Equal(("12", "Уровень 7"), (view.Written.Text, view.Filled.Text));
        Assert.Equal(Palette.White, view.Written.Color);
        Assert.Equal("DarkSkin", ThemeUserDataSystem.CurrentThemeId);

        // No frame runs between this and the assertions, so the label must refresh within
        // SetActive. Plain has the same text key and serves as the reference.
        view.Known.SceneObject.SetActive(true);
        Assert.Equal(view.Plain.Text, view.Known.Text);
        Assert.Equal(Palette.White, view.Known.Color);
    }
}
