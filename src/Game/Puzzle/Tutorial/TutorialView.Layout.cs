/*
 * Builds the tutorial pointer's objects and adds the written advice for the tap and turn lessons.
 * Tutorial hangs two things under the root: a holder with the hand for lessons with a point to
 * tap, and an inactive figure with a pointer of its own for the turn. TutorialView gets both
 * through its fields and later shows, moves and scales them.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Puzzle.Tutorial;

static class TutorialViewLayout
{
    /// <summary>The pointer's tip is in the middle of its holder.</summary>
    static readonly Vector3 tip = new(1 / 6f, -1 / 6f, 0);

    /// <summary>Between the shape and the buttons at the screen's lower edge, also in a wide window.</summary>
    static readonly Vector3 belowTheShape = new(0, -1.74f, 0);

    static GameContext Game => Contexts.sharedInstance.game;

    [Blueprint("Tutorial")]
    static SceneObject Tutorial()
    {
        var root = new SceneObject("Tutorial");
        var view = root.Add<TutorialView>();
        (view.FingerUp, view.FingerDown) = (Picture.Find("Cursor")!, Picture.Find("CursorPressed")!);
        // TutorialView moves and scales Hand.Transform.Parent, which is this holder. Without it
        // the hand would lose the offset set on the next line, and a press would shrink it around
        // its middle instead of its tip.
        view.Hand = Show(view.FingerUp, new SceneObject("Holder", root.Transform).Transform, order: 3);
        view.Hand.Transform.LocalPosition = tip;

        // It starts hidden, as TutorialView switches it on when a path without points arrives.
        view.Infinity = new SceneObject("Infinity", root.Transform, active: false);
        (view.Infinity.Transform.LocalPosition, view.Infinity.Transform.LocalScale) = (belowTheShape, new(0.75f));
        var move = view.Infinity.Add<TutorialMoveView>();
        Show(Picture.Find("FigureEight")!, view.Infinity.Transform, order: 2);
        move.Box = new(1.76f, 0.72f);
        move.Child = new SceneObject("Pointer", view.Infinity.Transform).Transform;
        Show(view.FingerDown, move.Child, order: 3).Transform.LocalPosition = tip;
        return root;
    }

    /// <summary>The first lessons in words. Special blocks have a popup for that.</summary>
    public static void TutorialAdvice(this Box box)
    {
        // The conditions are passed as functions, so they follow the current step and level. With
        // a CameraTutorialLevel of 5, level 4 still gets this advice and level 5 doesn't.
        box.Advice("Advice.Tap", () => Teaches(TutorialStep.Tap) && Game.currentLevel.Value < Contexts.sharedInstance.config.dravik.CameraTutorialLevel);
        box.Advice("Advice.Turn", () => Teaches(TutorialStep.Turn));
    }

    /// <summary>
    /// The pattern comes first because the step's value is read just when the component is there.
    /// </summary>
    static bool Teaches(int step) => Game is { hasTutorialStep: true, isLevelComplete: false } && Game.tutorialStep.Value == step;

    static SpriteRenderer Show(Picture picture, Transform parent, int order)
    {
        var sprite = new SceneObject(picture.Name, parent).Add<SpriteRenderer>();
        (sprite.Picture, sprite.Order) = (picture, order);
        return sprite;
    }
}
