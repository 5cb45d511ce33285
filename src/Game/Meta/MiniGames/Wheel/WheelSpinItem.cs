/*
 * Lays out and animates one wedge of the wheel. Setup places it, picks the picture or coin text
 * for its prize and ends in the unwon state; SetWon then switches the highlight, which Update
 * keeps turning. Setup has to come first, because SetWon scales the sign by the size worked out
 * there.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Wheel;

/// <summary>A segment of the wheel with its prize, and the peg at its edge.</summary>
public sealed class WheelSpinItem : Component, IUpdated
{
    public const float Radius = 0.43f;

    /// <summary>In a narrower segment the prize shrinks.</summary>
    const float RoomyAngle = 45;

    const float WinSpeed = 90, WinSwell = 1.22f;

    public MeshRenderer AngleBackground;
    public Transform Peg;
    public Transform Sign;
    public SpriteRenderer RewardImage;
    public SpriteRenderer SkinImage;
    public WorldLabel CoinReward;
    public Transform WinObject;

    Tween? swell;
    float signSize;

    public void Setup(MiniGameRewardData prize, float angleStart, float angleSize, Color color)
    {
        if (prize != prize.Settle()) Log.Warn($"setting a skin that is already unlocked ({prize.SkinId})");
        // The wedge is turned to its middle: start 90 and size 45 give -112.5. The peg, half a
        // size back, lands on the starting edge at -90.
        Transform.LocalAngles = new(0, 0, -(angleStart + angleSize / 2));
        (AngleBackground.Mesh, AngleBackground.Color) = (Meshes.Wedge(Radius, Math.Min(angleSize, 179.5f), 0.04f), color.Saturated());
        Peg.LocalAngles = new(0, 0, angleSize / 2);
        // A 30 degree segment shows its prize at two thirds; from 45 up it keeps full size.
        signSize = Math.Min(1, angleSize / RoomyAngle);

        SkinImage.Picture = prize.SkinIcon;
        SkinImage.SceneObject.SetActive(prize.IsSkin);
        RewardImage.SceneObject.SetActive(!prize.IsSkin);
        CoinReward.SceneObject.SetActive(prize is { IsSkin: false, CoinAmount: > 0 });
        CoinReward.Text = prize.CoinAmount.ToText();
        CoinReward.Color = color == Palette.White ? Palette.Ink : Palette.White;
        SetWon(false);
    }

    public void SetWon(bool isWon)
    {
        WinObject.SceneObject.SetActive(isWon);
        // A tween left running would go on writing the scale that is reset next.
        swell?.Kill();
        Sign.LocalScale = new(signSize);
        if (isWon) swell = Sign.ScaleTo(signSize * WinSwell, 0.45f).Swaying();
    }

    public void Update()
    {
        if (WinObject.SceneObject.ActiveSelf) WinObject.LocalRotation *= Rotations.About(Vector3.UnitZ, WinSpeed * Clock.DeltaTime);
    }
}
