/*
 * Builds the won popups that contain a mini game, a wheel or a slot machine, each with and without
 * skin progress. The four Blueprint methods choose the rules and the skin, and CompleteWithGame
 * lays out heading, game and button on a full stage instead of a card. Goals may or may not show,
 * so a watcher shares out the room between heading and game according to whether they are active.
 */
using Dravik.App.Effects;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.Goals;
using Dravik.Meta.MiniGames;
using Dravik.Meta.MiniGames.Slots;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Meta.MiniGames.Wheel;
using Dravik.Meta.Skins;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Composition;

static partial class LevelEndPopupsLayout
{
    [Blueprint(WheelSpinGame.LevelEndPopup)]
    static SceneObject CompleteWithWheel() => CompleteWithGame(new WheelSpinGame(), withSkin: false);

    [Blueprint(WheelSpinGame.LevelEndSkinPopup)]
    static SceneObject CompleteWithSkinAndWheel() => CompleteWithGame(new WheelSpinGame(), withSkin: true);

    [Blueprint(SlotMachineGame.LevelEndPopup)]
    static SceneObject CompleteWithSlotMachine() => CompleteWithGame(new SlotMachineGame(), withSkin: false);

    [Blueprint(SlotMachineGame.LevelEndSkinPopup)]
    static SceneObject CompleteWithSkinAndSlotMachine() => CompleteWithGame(new SlotMachineGame(), withSkin: true);

    /// <summary>
    /// Each call gets its own new rules object, so two popups do not share one.
    /// </summary>
    static SceneObject CompleteWithGame(SpinGame rules, bool withSkin)
    {
        var stage = Build.Stage(out DravikLevelCompleteMiniGamePopupView view, color: null).Sheet("Game");
        var heading = stage.Column(20);
        heading.Rect.At(0.5f, 1).SizeDelta = new(Build.PopupWidth, 0);
        heading.SceneObject.Add<FitContent>();
        var emblem = heading.Column(20);
        emblem.Emoji<SuccessEmojiView>("GoldStar", "Trophy", "Crown", "HappyFace");
        emblem.Space(30);
        view.Title = heading.Rising(at: 0.4f).Title(size: 96).Fitted();
        if (withSkin)
        {
            var section = heading.Section();
            var progress = view.SkinProgress = section.SkinProgress();
            // The section's background follows the skin progress: when that is inactive, no empty
            // panel is left behind.
            section.SceneObject.Get<UiImage>()!.Popping(at: 0.5f).ShownWhile(() => progress.SceneObject.ActiveSelf);
        }
        // Null beside a skin, whose section takes this place. Hence the ?. on each later use.
        var subtitle = withSkin ? null : heading.Rising(at: 0.5f);
        subtitle?.Text("LevelComplete.Text");
        // Beside a skin the goals wait longer, until 2.8, as the skin section comes in before them
        // at 0.5.
        var goals = heading.Goals(at: withSkin ? 2.8f : 1.6f);

        view.MiniGame = stage.SpinPanel(rules, heading.SceneObject);
        var seat = view.MiniGame.Seat = stage.Area(760, 760).Rect.At(0.5f, 0.5f);

        // The goals take the room of emblem and subtitle, and beside a skin some of the game's.
        goals.Watch(() =>
        {
            var hasGoals = goals.SceneObject.ActiveSelf;
            // Without goals the seat is 760 wide and high. With them it shrinks to 730, or to 500
            // beside a skin. Its height on the stage is size / 2 - 490, giving -110, -125 and
            // -240. Half the size below that is -490 each time, so with a centred pivot the lower
            // edge stays put and the game gives way at the top.
            var size = !hasGoals ? 760 : withSkin ? 500 : 730;
            emblem.SceneObject.SetActive(!hasGoals);
            subtitle?.SceneObject.SetActive(!hasGoals);
            // The heading hangs from the upper edge. It stands at -260 when there is neither skin
            // nor goals, and at -170 otherwise, to leave more room below.
            heading.Rect.AnchoredPosition = new(0, withSkin || hasGoals ? -170 : -260);
            (seat.SizeDelta, seat.AnchoredPosition) = (new(size), new(0, size / 2 - 490));
        });
        view.ContinueButton = stage.WayOn("LevelComplete.Continue");
        stage.HeaderCoins(hides: true);
        return stage;
    }
}
