/*
 * Shows the combo's level and fill as they change in the game context. A listener entity made in
 * OnCreated brings in the events: the active flag shows or hides the object, and each view state
 * moves the bar and, if the level differs, the number. Fill and Celebrate compare the new level
 * with shownLevel, so Write, which overwrites it, has to run after them.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;
using Dravik.Util.Tweening;

namespace Dravik.Meta.Combo;

/// <summary>The meter. It is there while the combo runs; a full bar starts again empty, with a leap of the number.</summary>
public sealed class FillComboView : Component, IAnyActiveComboListener, IAnyActiveComboRemovedListener, IAnyComboViewStateListener
{
    const float FillTime = 0.2f, FillToOneTime = 0.1f, PulseTime = 0.45f;

    static readonly Color cold = Color.White.WithAlpha(0);
    static readonly TweenConfiguration sweep = new() { Duration = 0.4f, Delay = 0.05f };
    /// <summary>
    /// Rise1 to Rise6, so the sound for level n stands at index n - 1.
    /// </summary>
    static readonly AudioClip[] riseSounds = [.. Enumerable.Range(1, 6).Select(step => new AudioClip($"combo/Rise{step}"))];

    public UiLabel ComboLevelText;
    public Image FillImage;
    public UiImage DetailImage;
    public UiShine DetailShiny;

    GameEntity? listener;
    Sequence? filling, pulse;
    int shownLevel;

    public void OnAnyActiveCombo(GameEntity entity) => SceneObject.SetActive(true);

    /// <summary>
    /// Reads the flag as it is now, so a combo started again before this event arrives stays
    /// visible.
    /// </summary>
    public void OnAnyActiveComboRemoved(GameEntity entity) => SceneObject.SetActive(Contexts.sharedInstance.game.isActiveCombo);

    public void OnAnyComboViewState(GameEntity entity, float fill, int level, bool animateFill)
    {
        // Two fills must not drive the bar at once; the new one starts from wherever the old one
        // stopped.
        filling?.Kill();
        if (animateFill) filling = Fill(fill, level);
        else FillImage.FillAmount = fill;
        if (level > shownLevel) Celebrate(level);
        if (level != shownLevel) Write(level);
    }

    protected override void OnCreated()
    {
        var game = Contexts.sharedInstance.game;
        listener = game.CreateListenerEntity(this);
        listener.AddAnyActiveComboRemovedListener(this);
        listener.AddAnyActiveComboListener(this);
        listener.AddAnyComboViewStateListener(this);

        // Takes over the present state without tween or sound; before any combo was set up it
        // starts from an empty state.
        var state = game.hasComboViewState ? game.comboViewState : new();
        FillImage.FillAmount = state.Fill;
        Write(state.Level);
        SceneObject.SetActive(game.isActiveCombo);
    }

    protected override void OnDestroyed() => listener?.DestroyListenerEntity(this);

    Sequence Fill(float fill, int level)
    {
        var sequence = Tweens.Sequence().Target(this);
        if (level == shownLevel) return sequence.Append(FillImage.FillTo(fill, FillTime));
        // A rise to level 3 with fill 0.25 runs to 1, jumps to 0 and grows to 0.25. A fall starts
        // its second step at 1, the full bar of the lower level.
        return sequence
            .Append(FillImage.FillTo(1, FillToOneTime))
            .Append(Tweens.Run(level > shownLevel ? 0 : 1, fill, FillTime, share => FillImage.FillAmount = share));
    }

    void Celebrate(int level)
    {
        // Level 1 plays index 0, and levels from 6 up share index 5.
        Contexts.sharedInstance.audio.CreatePooledAudio(riseSounds[Math.Min(level, riseSounds.Length) - 1]);
        // Finishing the old pulse brings scale and rotation back to rest, so quick rises don't add
        // up to a lasting distortion.
        pulse?.Complete();
        pulse = Tweens.Sequence().Target(this)
            .Join(ComboLevelText.Transform.PunchScale(new(0.6f, 0.6f, 0), PulseTime, vibrato: 4))
            .Join(DetailImage.Transform.PunchScale(new(0.8f, 0.8f, 0), PulseTime, vibrato: 4))
            .Join(DetailImage.Transform.PunchRotation(new(0, 0, 20), PulseTime, vibrato: 8))
            .Join(DetailShiny.DoShine(sweep));
    }

    void Write(int level)
    {
        shownLevel = level;
        ComboLevelText.Text = FormattableString.Invariant($"x{level}");
        ComboLevelText.Tint = level < 1 ? Palette.SoftInk : Palette.Ink;
        DetailImage.Color = level < 1 ? cold : Color.White;
    }
}
