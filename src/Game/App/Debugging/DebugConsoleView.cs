using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.App.Debugging;

/// <summary>
/// The pages of debug options. It is no modal and stands for no entity: options close all screens or end the game, and
/// features wait until no modal is open.
/// </summary>
public sealed class DebugConsoleView : Component, IUpdated
{
    /// <summary>Many options only ask for something, which the systems do in the next frames.</summary>
    const float SettleTime = 0.3f;

    public UiLabel Title;
    public UiLabel Status;
    public UiButtonBase BackButton;
    public UiButtonBase CloseButton;
    public ScrollView List;

    ILookup<string, DebugOption> pages = Enumerable.Empty<DebugOption>().ToLookup(option => option.Page);
    SceneObject? page;
    Action? close;
    float pagesPosition = 1;

    static List<Action> GoBackActions => Contexts.sharedInstance.app.goBackActions.Value;

    public void Offer(IEnumerable<DebugOption> options)
    {
        pages = options.OrderBy(option => option.Page, StringComparer.OrdinalIgnoreCase).ToLookup(option => option.Page);
        ShowPages();
    }

    public void ShowPage(string name)
    {
        pagesPosition = List.NormalizedPosition.Y;
        Show(name, () => DebugConsoleLayout.Page(pages[name], this), position: 1);
        BackButton.SceneObject.SetActive(true);
        ReadValues();
    }

    /// <summary>Does what the player asked of an option, and says how it went.</summary>
    internal async Task Try(DebugOption option, Func<Task> change)
    {
        try
        {
            var running = change();
            Tell($"{option.Label} …", Palette.SoftInk);
            await running;
            Tell($"{option.Label}: done", Palette.Green.Shaded());
        }
        catch (Exception error)
        {
            // A mistyped number is no fault of the game.
            if (option.ValueType == null || error is not (FormatException or OverflowException)) Log.Error($"The debug option {option.Name} failed", error);
            Tell($"{option.Label} failed: {error.Message}", Palette.Red.Shaded());
        }
        ReadValues();
        Tweens.After(SettleTime, ReadValues).Unscaled().Target(this);
    }

    /// <summary>Escape stays the console's, whatever an option opens behind it.</summary>
    void IUpdated.Update()
    {
        if (GoBackActions is [.., var last] && last == close) return;
        GoBackActions.Remove(close!);
        GoBackActions.Add(close!);
    }

    protected override void OnCreated()
    {
        close = () => SceneObject.SetActive(false);
        CloseButton.AddClickListener(_ => close());
        BackButton.AddClickListener(_ => ShowPages());
    }

    protected override void OnEnabled() => ReadValues();

    protected override void OnDisabled() => GoBackActions.Remove(close!);

    void ShowPages()
    {
        Show("Debug options", () => DebugConsoleLayout.Pages(pages.Select(options => options.Key), this), pagesPosition);
        BackButton.SceneObject.SetActive(false);
    }

    void Show(string title, Func<SceneObject> author, float position)
    {
        page?.SetActive(false);
        page?.Destroy();
        page = new Blueprint(title, author).Instantiate(List.Content);
        Title.Text = title;
        Tell("F1 or Escape closes", Palette.SoftInk);
        Layouts.Rebuild(Rect);
        Layouts.Rebuild(List.Content);
        List.NormalizedPosition = new(0, position);
    }

    void Tell(string message, Color color) => (Status.Text, Status.Color) = (message, color);

    void ReadValues()
    {
        foreach (var row in page?.GetAllInChildren<DebugValueRow>(includeInactive: true) ?? []) row.Read();
    }
}
