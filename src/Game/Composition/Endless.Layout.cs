/*
 * Builds the screens of the endless mode: the HUD around its blocks, the milestone popup and three
 * variants of the leaderboard popup. Each method marked with a Blueprint returns a finished scene
 * object under that name. On the way it hands the parts that change later, such as titles and
 * buttons, to the popup's view. Headline, LeaderboardCard and WayOn hold what several popups
 * share, and the at values stagger how the parts come in.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.Goals;
using Dravik.Meta.MiniGames.Hammer;
using Dravik.Meta.Modes.Endless;
using Dravik.Meta.Modes.Endless.Hud;
using Dravik.Meta.Modes.Endless.Leaderboard;
using Dravik.Meta.Modes.Endless.Milestones;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Buttons;
using Dravik.Meta.Skins.Selector;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;

namespace Dravik.Composition;

/// <summary>Where the features' parts stand in the endless mode: around its blocks, and in the popups of its ranks.</summary>
static class EndlessLayout
{
    [Blueprint("Dravik ChallengeGameUiEndlessView")]
    static SceneObject GameUi()
    {
        var hud = Build.Hud(out ChallengeEndlessView view);
        hud.Middle.EndlessCounters(view);
        hud.Middle.PowerUpAdvice();
        hud.Left.HammerIcon();
        hud.Tools.LayerClearButtons();
        hud.Tools.PowerUpButton(PowerupType.Bomb);
        hud.BottomRight.IconButton("Palette", 120).OpensSkins();
        return hud;
    }

    [Blueprint("EndlessLevelUpMilestonePopup")]
    static SceneObject Milestone()
    {
        // The milestone view goes through the same Headline and WayOn as the leaderboard popups,
        // so a change to either helper reaches this popup too.
        var stage = Build.Stage(out EndlessLevelUpMilestonePopupView view, Palette.Purple).Shrinking();
        stage.Headline(view);
        stage.Space(30);
        // The moment comes from the view's own MilestoneTime, so the layout and the view cannot
        // drift apart.
        view.MilestoneProgress = stage.Rising(at: EndlessLevelUpMilestonePopupView.MilestoneTime).MilestoneProgress();
        // The goals and the button go into a folded box that the view receives as WayOn. Their
        // times start at 0 here, while the leaderboard popups pass 1.
        stage.Folded(out view.WayOn).WayOn(view, at: 0);
        stage.HeaderCoins();
        return stage;
    }

    [Blueprint("EndlessLevelUpLeaderboardPopup 1")]
    static SceneObject Leaderboard() => LeaderboardCard(isNameOnTop: false);

    [Blueprint("EndlessLevelUpLeaderboardPopup 2")]
    static SceneObject LeaderboardUnderName() => LeaderboardCard(isNameOnTop: true);

    [Blueprint("EndlessLevelUpLeaderboardPopup 3")]
    static SceneObject LeaderboardOnStage()
    {
        var stage = Build.Stage(out EndlessLevelUpPopupView view, Palette.Purple).Shrinking();
        stage.Headline(view);
        var board = stage.Rising(at: 0.5f).Section(16);
        board.Heading("Leaderboard.HeaderTitle");
        board.Leaderboard();
        stage.WayOn(view, at: 1);
        return stage;
    }

    static SceneObject LeaderboardCard(bool isNameOnTop)
    {
        // Both card variants are built here and differ in nothing but isNameOnTop, which is passed
        // on to the leaderboard.
        var popup = Build.Popup(out EndlessLevelUpPopupView view, canClose: false).Shrinking();
        popup.Praise(view);
        view.Subtitle = popup.Rising(at: 0.2f).Text();
        popup.Rising(at: 0.5f).Leaderboard(isNameOnTop);
        popup.WayOn(view, at: 1);
        return popup;
    }

    /// <summary>
    /// Fills the view's Title and Subtitle, as LeaderboardCard does by way of Praise and a line of
    /// its own. A new popup on a stage needs this call, or the view is left without both.
    /// </summary>
    static void Headline(this Box stage, EndlessLevelUpPopupView view)
    {
        var heading = stage.Column(8);
        heading.Picture("Trophy", 180).Popping(at: 0.3f);
        view.Title = heading.Rising(at: 0.4f).Title(size: 108).Fitted();
        view.Subtitle = heading.Rising(at: 0.5f).Text(size: 54);
    }

    /// <summary>What ends each of these popups.</summary>
    static void WayOn(this Box box, EndlessLevelUpPopupView view, float at)
    {
        box.Goals(at);
        // The button follows the goals by 0.5: with at 1 it rises at 1.5, with at 0 at 0.5.
        view.ContinueButton = box.Rising(at + 0.5f).Button("LevelComplete.Continue").OnEscape();
    }
}
