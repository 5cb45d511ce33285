/*
 * Reads prizes and pips from where the scene objects stand, not from a stored result, so that a
 * test can hold what is seen against what is paid. For the wheel and the reels a dot product picks
 * the face, and Read turns its label and sprite into a Prize.
 */
using System.Globalization;
using System.Numerics;
using Dravik.Engine.Drawing;
using Dravik.Meta.MiniGames.Dice;
using Dravik.Meta.MiniGames.Slots;
using Dravik.Meta.MiniGames.Wheel;
using Dravik.Ui.Widgets;
using Xunit;

namespace Dravik.Tests.Meta.MiniGames;

/// <summary>What the player sees of a mini-game, read from where the parts of its model stand.</summary>
static class Shown
{
    /// <summary>Coins, or the picture of a skin.</summary>
    public readonly record struct Prize(int Coins, Picture? Skin);

    /// <summary>
    /// Both vectors start at the wheel's centre, so the largest dot product finds the segment
    /// furthest towards the pointer, however the wheel is turned.
    /// </summary>
    public static Prize UnderPointer()
    {
        var wheel = GameHost.Find<WheelSpinController>()!;
        var tip = wheel.PointerTransform.Position - wheel.Transform.Position;
        var segment = wheel.SceneObject.GetAllInChildren<WheelSpinItem>().MaxBy(item => Vector3.Dot(item.Sign.Position - wheel.Transform.Position, tip))!;
        Assert.True(segment.WinObject.SceneObject.ActiveSelf);
        return Read(segment.CoinReward, segment.SkinImage);
    }

    /// <summary>
    /// Adding the two positions gives twice their midpoint, which keeps the order, so the smallest
    /// value along the view is the face nearest the camera.
    /// </summary>
    public static Prize[] OnReels() =>
    [
        .. GameHost.Find<SlotMachineController>()!.Wheels
            .Select(reel => reel.Items.MinBy(face => Vector3.Dot(face.CoinReward.Transform.Position + face.RewardSprite.Transform.Position, Camera.Main!.Transform.Forward)))
            .Select(face => Read(face.CoinReward, face.RewardSprite)),
    ];

    /// <summary>The pips on top of each die.</summary>
    public static int[] Pips() =>
    [
        .. GameHost.Find<HigherLowerDiceView>()!.Dices
            .Select(die => die.Model.Children.Single(face => face.SceneObject.Name == "Face" && Vector3.Dot(face.Up, die.Transform.Up) > 0.999f).Children.Count()),
    ];

    /// <summary>
    /// A hidden label means a skin: the coins are then 0 and the sprite is read instead.
    /// </summary>
    static Prize Read(WorldLabel amount, SpriteRenderer picture) =>
        amount.SceneObject.ActiveSelf ? new(int.Parse(amount.Text, CultureInfo.InvariantCulture), null) : new(0, picture.Picture);
}
