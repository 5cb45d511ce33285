/*
 * Shows a message in place of the game and ends the program on a click or on Escape. Show sets the
 * exit code and instantiates the tree from Build, where this component sits on the quit button and
 * takes its clicks. The texts have English defaults, and StartNotice passes translated ones.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

using static Dravik.App.Splash.SplashScreenLayout;

namespace Dravik.App.Splash;

/// <summary>Says why the game can't start, and offers the way out. It leans on nothing that may be broken.</summary>
public sealed class StartErrorView : Component, IPointerClick, IUpdated
{
    const string Title = "The game can't start", Quit = "Quit";

    static readonly Color ink = Color.Hex("#3A365C");

    /// <summary>
    /// Lets Show see whether a message stands already; a destroyed one no longer counts.
    /// </summary>
    static SceneObject? shown;

    /// <summary>The first reason stands: the others mostly follow from it.</summary>
    public static void Show(string reason, string title = Title, string quit = Quit)
    {
        if (shown is { IsAlive: true }) return;
        // A code other than 0 tells whoever started the process that it failed. It is also set for
        // the notice that the game already runs.
        Host.Current.ExitCode = 1;
        shown = new Blueprint("StartError", () => Build(reason, title, quit)).Instantiate();
    }

    public void OnPointerClick(PointerEvent e) => Host.Current.Quit();

    public void Update()
    {
        if (Keyboard.WentDown(Key.Escape)) Host.Current.Quit();
    }

    /// <summary>
    /// Fills the same blueprint name with a sample reason; Show uses its own builder with the real
    /// texts.
    /// </summary>
    [Blueprint("StartError")]
    static SceneObject Example() => Build("The configuration Dravik is missing.", Title, Quit);

    static SceneObject Build(string reason, string title, string quit)
    {
        var root = new SceneObject("StartError", ui: true);
        // Above the splash screen, which has order 1000 and may still stand.
        root.Add<Canvas>().Order = 2000;
        var backdrop = Part("Backdrop", root.Transform, default, default);
        backdrop.Add<Image>().Color = Color.Hex("#9291AE");
        backdrop.Add<FillWindow>();
        var card = Part("Card", root.Transform, default, new(920, 900)).Transform;
        card.SceneObject.Add<Image>().Picture = new RoundedPicture { Radius = 64, Shadow = new(20, 60, ink.WithAlpha(0.3f)) };
        // Places count from the card's middle, so its height runs from -450 to 450: the title
        // takes 270 to 390, the reason -140 to 260, the button -385 to -235.
        Write("Title", card, new(0, 330), new(800, 120), title, 72, FontWeight.Bold, ink);
        Write("Reason", card, new(0, 60), new(780, 400), reason, 40, FontWeight.Regular, ink);
        var button = Part("QuitButton", card, new(0, -310), new(460, 150));
        button.Add<Image>().Picture = new RoundedPicture
        {
            Radius = 75,
            Fill = Color.Hex("#58C4A0"),
            Edge = 12,
            EdgeColor = Color.Hex("#489E80"),
            Shine = 0.2f,
        };
        button.Add<StartErrorView>();
        Write("Label", button.Transform, new(0, 6), new(400, 120), quit, 60, FontWeight.Bold, Color.White);
        return root;
    }

    static void Write(string name, Transform parent, Vector2 place, Vector2 size, string text, float fontSize, FontWeight weight, Color color)
    {
        var label = Part(name, parent, place, size).Add<TextLabel>();
        label.Text = text;
        label.FontSize = fontSize;
        label.Weight = weight;
        label.Color = color;
        // A long reason or translation shrinks to fit its box, down to size 20.
        label.AutoSize = true;
        label.MinFontSize = 20;
    }
}
