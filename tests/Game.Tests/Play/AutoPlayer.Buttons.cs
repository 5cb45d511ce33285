/*
 * Finds the buttons that a pointer could really hit and picks one to click, in three ways.
 * ClickOn, for Hurry, takes the shortest way out; ClickButton, for Act, goes by weighted chance;
 * Explore evens out how often each button is tried. They start from Buttons, which reads the live
 * scene anew, and click at PlaceOf, the same spot at which the button was hit-tested.
 */
using System.Numerics;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Ui.Modals;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Tests.Play;

// Popups, screens and menus.
sealed partial class AutoPlayer
{
    /// <summary>
    /// Order matters: ClickOn goes down the names and takes the first that has a button, so
    /// ClaimButton wins over CloseButton when both are shown.
    /// </summary>
    static readonly string[] shortestWay =
    [
        "RemoveButton", "ClaimRewardButton", "ClaimButton", "CollectButton", "SpinButton", "GetGiftFreeButton", "FreeButton", "LoseSkinButton", "LoseGiftButton",
        "ContinueButton", "NextButton", "DeclineButton", "CancelButton", "DismissButton", "CloseButton", "BackButton", "PlayButton",
    ];
    /// <summary>
    /// Only asked whether it contains a name, so the order has no effect here.
    /// </summary>
    static readonly string[] leadingOn = ["PlayButton", "ContinueButton", "ClaimRewardButton", "ClaimButton", "CollectButton", "NextButton", "DeclineButton", "DismissButton", "CloseButton", "BackButton"];

    readonly Dictionary<string, int> tried = [];

    void ClickOn()
    {
        // Reward-styled buttons are left out, and so are those still fading in, which could be hit
        // but not yet seen.
        var buttons = Buttons().Where(button => button is not UiButton { Style: UiButtonStyle.Reward } && IsSeen(button.Transform)).ToArray();
        if (Game.hasChestGameCollectedKeys && Game.chestGameCollectedKeys.Value > 0 && buttons.FirstOrDefault(button => button.SceneObject.GetInParents<ChestGamePopupView>()?.Chests.Contains(button) == true) is { } chest)
            Note("opens a chest", () => game.Click(PlaceOf(chest)));
        else if (shortestWay.Select(name => buttons.FirstOrDefault(button => button.SceneObject.Name == name)).FirstOrDefault(button => button != null) is { } next)
            Note($"clicks {next.SceneObject.Name}", () => game.Click(PlaceOf(next)));
        else Note($"waits before {string.Join(", ", buttons.Select(button => button.SceneObject.Name))}", () => { });
        // A click beside the buttons hurries the level's last card.
        if (ModalService.HasPopup<LevelCompletePopupView>()) game.Click(Corner);
        game.Frames(6);
    }

    /// <summary>
    /// Climbs to the root, judging each group alone: two nested groups at 0.6 still count as seen,
    /// one at 0.4 anywhere above hides the button.
    /// </summary>
    static bool IsSeen(Transform? part) => part == null || part.SceneObject.Get<CanvasGroup>() is not { Alpha: < 0.5f } && IsSeen(part.Parent);

    /// <summary>Mostly the one that leads on, so that the shops don't hold the player for ever.</summary>
    public void ClickButton()
    {
        // Tried in turn: a QuitButton, passed over one time in four; then the first leading button
        // that wins its own two-in-three draw; then any button at all.
        var buttons = Buttons();
        if (buttons.Length == 0)
        {
            Note("waits for a button", () => game.Frames(10));
            return;
        }
        // Whoever has set out to leave a mode mostly means it.
        var button = buttons.FirstOrDefault(button => button.SceneObject.Name == "QuitButton" && random.Next(4) > 0)
            ?? buttons.FirstOrDefault(button => random.Next(3) > 0 && leadingOn.Contains(button.SceneObject.Name))
            ?? buttons[random.Next(buttons.Length)];
        Note($"clicks {button.SceneObject.Name}", () => game.Click(PlaceOf(button)));
        // Half the time the first factor is 0 and there is no pause; otherwise up to 29 frames.
        game.Frames(random.Next(2) * random.Next(30));
    }

    /// <summary>The button that was tried least often, wherever it leads.</summary>
    public void Explore()
    {
        var buttons = Buttons();
        // MinBy keeps the first of equals, so without the shuffle ties would go by scene order.
        random.Shuffle(buttons);
        if (buttons.MinBy(button => tried.GetValueOrDefault(NameOf(button))) is { } newest)
        {
            tried[NameOf(newest)] = tried.GetValueOrDefault(NameOf(newest)) + 1;
            Note($"tries {NameOf(newest)}", () => game.Click(PlaceOf(newest)));
        }
        game.Frames(random.Next(20, 60));

        // The view's name is part of the key, so that the CloseButton of two differently named
        // views is counted apart.
        static string NameOf(UiButtonBase button) => $"{button.SceneObject.GetInParents<EngineView>()?.SceneObject.Name}/{button.SceneObject.Name}";
    }

    static UiButtonBase[] Buttons() =>
        World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<UiButtonBase>())
            .Where(button => button.RespondsToInteraction && CanvasGroup.IsWithinReach(button.Transform)
                && Interface.HitTest(PlaceOf(button))?.SceneObject.GetInParents<UiButtonBase>() == button)
            .ToArray();

    static Vector2 PlaceOf(UiButtonBase button)
    {
        // Corners 0 and 2 lie opposite each other: (10, 20) and (110, 60) give (60, 40).
        Span<Vector3> corners = stackalloc Vector3[4];
        button.Rect.GetWorldCorners(corners);
        var middle = (corners[0] + corners[2]) / 2;
        return new(middle.X, middle.Y);
    }
}
