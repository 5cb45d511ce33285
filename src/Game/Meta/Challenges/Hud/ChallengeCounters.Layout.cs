/*
 * Builds the challenge displays, one blueprint for each mix of counters: moves with a bonus
 * button, moves alone, time alone, or both. Each puts its counters into the fields of its view,
 * and a field left null tells ChallengeCounterView to ignore that value.
 */
using System.Globalization;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Challenges.Rules;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Hud;

static class ChallengeCountersLayout
{
    [Blueprint("Dravik ChallengeGameUiMovesView")]
    static SceneObject MovesWithBonus()
    {
        var hud = Build.Hud(out ChallengeBonusMovesView view);
        view.Moves = hud.Middle.MovesLeft();
        view.BonusMovesButton = Box.Glint(hud.Tools.VideoButton().Small(460, 132));
        // Sits on the button itself, so SetBonusVisible fades the button without touching the
        // counter.
        view.BonusCanvasGroup = view.BonusMovesButton.SceneObject.Add<CanvasGroup>();
        return hud;
    }

    [Blueprint("Dravik ChallengeGameUiPlainMovesView")]
    static SceneObject Moves()
    {
        var hud = Build.Hud(out ChallengeCounterView view);
        view.Moves = hud.Middle.MovesLeft();
        return hud;
    }

    [Blueprint("Dravik ChallengeGameUiTimeView")]
    static SceneObject Time()
    {
        var hud = Build.Hud(out ChallengeCounterView view);
        view.Time = hud.Middle.TimeLeft();
        return hud;
    }

    [Blueprint("Dravik ChallengeGameUiMovesAndTimeView")]
    static SceneObject MovesAndTime()
    {
        var hud = Build.Hud(out ChallengeCounterView view);
        view.Moves = hud.Middle.MovesLeft();
        view.Time = hud.Middle.TimeLeft();
        return hud;
    }

    static MoveCounter TimeLeft(this Box box)
    {
        // A move counter also serves for time: it hands its number over as text, which is parsed
        // back to seconds and written as a time. The 10 matches Hurry in ChallengeCounterView.
        var counter = box.MoveCounter("Clock");
        (counter.Low, counter.Sentence) = (10, (_, seconds) => ChallengeLimits.Write(int.Parse(seconds, CultureInfo.InvariantCulture)));

        // Figures differ in width; the pill stays as it is.
        counter.Label.Size(150, 64);
        return counter;
    }
}
