/*
 * Sweeps a marker over a coloured bar and reports where it stands, as a value between two settable
 * ends. HammerBar builds the parts and assigns them to the view; after that Setup has to come
 * before Begin, because Update reads the speed from the contexts that Setup stores. Begin starts
 * the clock, Update moves the marker in each frame, and Confirm stops it where it is.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>A bar for the interface whose marker sweeps from end to end at the hammer's speed, until it is confirmed.</summary>
public class HammerAimUiView : Component, IUpdated
{
    public CanvasGroup Group;
    public RectTransform Current;

    /// <summary>Lies in the middle of the bar. The marker goes as far to each side as this is large.</summary>
    public RectTransform AimArea;
    public UiImage FadeForeground;

    float elapsed;

    public bool IsRunning { get; private set; }
    public bool IsHorizontal { get; set; } = true;
    public float MinValue { get; set; } = -1;
    public float MaxValue { get; set; } = 1;
    public GameEntity? HammerEntity { get; private set; }
    public float Alpha { get => Group.Alpha; set => Group.Alpha = value; }
    public Vector3 MinPos => AimArea.ToWorld(-Reach);
    public Vector3 MaxPos => AimArea.ToWorld(Reach);

    protected Contexts Contexts { get; private set; } = null!;

    /// <summary>
    /// Taken from the middle of AimArea, so its full size, not half of it, is the way to each side:
    /// the layout makes the area 360 long, and the marker covers 720, the whole coloured length.
    /// </summary>
    Vector3 Reach => new(AimArea.SizeDelta * (IsHorizontal ? Vector2.UnitX : Vector2.UnitY), 0);

    public virtual void Setup(Contexts contexts, GameEntity? hammerEntity) =>
        (Contexts, HammerEntity, Current.LocalScale) = (contexts, hammerEntity, Vector3.Zero);

    public virtual void Begin()
    {
        (IsRunning, elapsed) = (true, 0);
        Tweens.Kill(Current);
        Current.ScaleTo(1, 0.3f).Ease(Ease.OutBounce);
    }

    public virtual void Confirm()
    {
        IsRunning = false;
        // Jumps a pop-in that still runs to its end, so that the punch starts from full size.
        Tweens.Complete(Current);
        Current.PunchScale(new(0.2f), 0.5f, vibrato: 0, elasticity: 0);
    }

    public virtual Tween DoFade(float alpha, float duration) => Group.FadeTo(alpha, duration);

    /// <summary>Hears in each frame what the marker stands on.</summary>
    public virtual void UpdateValue(float value) { }

    public void Update()
    {
        if (!IsRunning) return;
        // At speed 0.5 the share is 0.5 after one second, 1 after two and 0 again after four.
        var share = HammerGameService.PingPong(elapsed * Contexts.config.miniGames.HammerGameAimSpeed, 1);
        Current.Position = Vector3.Lerp(MinPos, MaxPos, share);
        UpdateValue(float.Lerp(MinValue, MaxValue, share));
        // Counted last, so the first frame after Begin stands exactly at MinValue.
        elapsed += Clock.DeltaTime;
    }
}

public sealed class HammerStrengthUiView : HammerAimUiView;

public static class HammerAimUiLayout
{
    const float Length = 720, Thickness = 64, Rim = 14;

    /// <param name="fadeColors">From the left, or from the bottom.</param>
    public static T HammerBar<T>(this Box box, bool isHorizontal, params Color[] fadeColors) where T : HammerAimUiView, new()
    {
        var bar = Part(box, Length + 2 * Rim, Thickness + 2 * Rim);
        bar.Layer("Tray", new RoundedPicture { Radius = Rim }, Palette.Ink);
        var view = bar.SceneObject.Add<T>();
        (view.Group, view.IsHorizontal) = (bar.SceneObject.Add<CanvasGroup>(), isHorizontal);

        var fade = Part(bar, Length, Thickness);
        fade.Rect.At(0.5f, 0.5f);
        view.FadeForeground = fade.Layer("Fade", HammerGameService.GenerateFadeSprite(fadeColors, isHorizontal));
        view.AimArea = Part(bar, Length / 2, Thickness).Rect.At(0.5f, 0.5f);

        var marker = Part(bar, 22, Thickness + 4 * Rim);
        marker.Layer("Marker", Shapes.FloatingPill);
        view.Current = marker.Rect.At(0.5f, 0.5f);
        return view;

        // Sizes are given along and across the sweep, so one description serves both directions.
        Box Part(Box whole, float along, float across) => isHorizontal ? whole.Area(along, across) : whole.Area(across, along);
    }
}
