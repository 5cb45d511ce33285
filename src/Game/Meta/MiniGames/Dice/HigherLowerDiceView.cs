/*
 * Plays the dice part of the game in answer to three events of the linked entity. The start brings
 * in the stage and opens the popup, a roll throws the dice and stores their values on the entity,
 * and the end drops everything out of sight. Rolls and the exit both start with Begin, which stops
 * the motion before and clears away the old results. The values are stored before the dice move,
 * while isRollingDice stays set until the total is shown, so that flag marks the end of a roll.
 */
using Dravik.App.Audio;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Dice;

/// <summary>The dice on their tray, and above it the throw before.</summary>
public sealed class HigherLowerDiceView : EngineView, IMiniGameStartedListener, IRollingDiceListener, IMiniGameCompleteListener
{
    public const string Asset = "HigherLowerDiceView";

    const float LiftDuration = 0.5f, Stagger = 0.2f, ShrinkDuration = 0.3f, DropDuration = 1.3f, DropDistance = 3;

    /// <summary>Turns a die's top to the player.</summary>
    static readonly Quaternion faceOn = Rotations.Euler(new Vector3(-90, 0, 0));

    public MiniGameStage Stage;
    public DiceView[] Dices;
    public Blueprint DieAsset;
    public Transform Ground;
    public Transform Total;
    public WorldLabel TotalLabel;

    /// <summary>
    /// Copies made by Lift, which stay until the next Begin shrinks and destroys them.
    /// </summary>
    readonly List<DiceView> lastResultDice = [];
    /// <summary>
    /// The sequence of the current roll or exit, kept so that the next one can stop it.
    /// </summary>
    Tween? motion;

    /// <summary>Seconds between the throws of two dice.</summary>
    public float DiceRollOffset { get; set; }

    public float GroundDelay { get; set; } = 4;

    /// <summary>The row of the throw before, in sizes of a die.</summary>
    public float ResultDiceHeight { get; set; } = 1.5f;

    public float ResultDiceSpacing { get; set; } = 1;
    public float ResultDiceScale { get; set; } = 0.75f;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddMiniGameStartedListener(this);
        entity.AddMiniGameCompleteListener(this);
        entity.AddRollingDiceListener(this);
        foreach (var die in Dices) die.Clear();
        // Ground grows back when the game starts, and Total at the end of each roll.
        Transform.LocalScale = Ground.LocalScale = Total.LocalScale = Vector3.Zero;
    }

    public override void OnDestroyed(GameEntity entity)
    {
        // The entity can go before the game is complete; after a complete game this is a second
        // call.
        Stage.Leave();
        base.OnDestroyed(entity);
    }

    public void OnMiniGameStarted(GameEntity entity)
    {
        Stage.ShowBackdrop();
        Stage.Enter(ShrinkDuration);
        CommonSounds.Stage();
        Ground.ScaleTo(1, LiftDuration).Ease(Ease.OutBack).Delay(GroundDelay);
        entity.OpenMiniGamePopup(HigherLowerPopUpView.Asset);
    }

    public void OnRollingDice(GameEntity entity)
    {
        var roll = Begin();
        var values = new int[Dices.Length];
        foreach (var (index, die) in Dices.Index())
        {
            // LastResult is -1 until the first throw, when there is nothing to lift. It has to be
            // read before Roll, which sets it.
            var isAgain = die.LastResult > 0;
            if (isAgain) roll.Insert(Stagger * index, Lift(die, index));
            // Forced values start over from the first if there are fewer of them than dice.
            values[index] = entity.hasForcedDiceRollResults ? entity.forcedDiceRollResults.Values.GetAtIndexWrapped(index) : RandomService.Game.Int(1, 7);
            // Lift has to come first: Roll shrinks the die to nothing at once, and the copy
            // already stands in its place. From the second throw on the dice wait for the lift, so
            // with an offset of 0.12 the second one starts at 0.62 seconds.
            roll.Insert(DiceRollOffset * index + (isAgain ? LiftDuration : 0), die.Roll(values[index]));
        }
        entity.ReplaceDiceRollResults(values);
        // Appended after the last die has come to rest. Begin has shrunk the total by then, so the
        // text changes unseen.
        roll.AppendCallback(() => TotalLabel.Text = values.Sum().ToText())
            .Append(Total.ScaleTo(1, ShrinkDuration).Ease(Ease.OutBack))
            .OnComplete(() => entity.isRollingDice = false);
    }

    public void OnMiniGameComplete(GameEntity entity)
    {
        Stage.Leave();
        var exit = Begin().Insert(0, Ground.ScaleTo(0, ShrinkDuration));
        foreach (var (index, die) in Dices.Index())
        {
            // The ground shrinks first, then the dice fall one after another, at 0.3 and 0.5
            // seconds.
            var (at, part) = (ShrinkDuration + Stagger * index, die.Transform);
            // The shadow is a child of the die and would fall and turn with it.
            die.Shadow.SceneObject.SetActive(false);
            exit.Insert(at, part.ScaleTo(0, DropDuration).Ease(Ease.InSine))
                .Insert(at, part.MoveTo(part.Position - Transform.Up * Transform.LocalScale.Y * DropDistance, DropDuration).Ease(Ease.InSine))
                .Insert(at, part.RotateTo(RandomService.View.Vector3(new(-180), new(180)), DropDuration, RotateMode.WorldAxisAdd).Ease(Ease.InSine));
        }
    }

    /// <summary>Whatever comes next, the last total and the throw before it go.</summary>
    Sequence Begin()
    {
        motion?.Kill();
        // These tweens are not part of the sequence, so a later Begin doesn't cut them off before
        // they destroy their copies.
        foreach (var old in lastResultDice) old.Transform.ScaleTo(0, ShrinkDuration).Ease(Ease.InSine).OnComplete(old.SceneObject.Destroy);
        lastResultDice.Clear();
        var sequence = Tweens.Sequence().Target(this).Insert(0, Total.ScaleTo(0, ShrinkDuration));
        motion = sequence;
        return sequence;
    }

    /// <summary>A copy takes the die's place, and rises into the row.</summary>
    Tween Lift(DiceView die, int index)
    {
        // Made under the view and not the tilted table, so the row stands upright; the world
        // position and rotation are copied to start it exactly where the die lies.
        var copy = DieAsset.Instantiate(Transform).Get<DiceView>()!;
        var (part, size) = (copy.Transform, die.Transform.LocalScale.X);
        (part.Position, part.Rotation, part.LocalScale) = (die.Transform.Position, die.Transform.Rotation, new(size));
        // The value shown is in the turn of the model, not in that of the die around it.
        copy.Model.LocalRotation = die.Model.LocalRotation;
        copy.Shadow.SceneObject.SetActive(false);
        lastResultDice.Add(copy);
        // Centres the row: two dice stand at -0.5 and 0.5 spacings, which at 0.68 and a size of
        // 0.21 is about 0.07 to either side.
        var place = size * new Vector3(ResultDiceSpacing * (index - (Dices.Length - 1) / 2f), ResultDiceHeight, 0);
        return Tweens.Sequence()
            .Append(part.LocalMoveTo(place, LiftDuration).Ease(Ease.InOutSine))
            .Join(part.LocalRotateTo(faceOn, LiftDuration).Ease(Ease.InOutSine))
            .Join(part.ScaleTo(size * ResultDiceScale, LiftDuration).Ease(Ease.InOutSine));
    }
}
