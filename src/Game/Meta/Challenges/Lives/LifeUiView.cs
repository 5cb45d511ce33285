/*
 * Draws the lives as hearts, an optional number and a countdown text. A change of the count runs a
 * tween from the number on display to the new one, and CountTo redraws at each whole life it
 * reaches; a change of the timer rewrites the text alone. Changes that arrive while the view is
 * off are skipped, since OnEnabled reads the present state afresh.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Meta.Challenges.Rules;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Lives;

/// <summary>A heart for each life, and the time until the next.</summary>
public sealed class LifeUiView : Component, IAnyLifeListener, IAnyLifeTimerListener
{
    const float CountTime = 1;

    public UiImage[] Hearts;
    public UiLabel TimerLabel;
    public UiLabel? LifeLabel;

    GameEntity listener;
    Tween? count;
    int shown;

    public void OnAnyLife(GameEntity entity, int value)
    {
        if (!IsActiveAndEnabled) return;
        count?.Kill();
        // Starting from shown lets a count that was cut short go on from where it stood.
        count = Tweens.Run(shown, value, CountTime, reached => CountTo((int)reached)).Unscaled().Target(this);
        ShowTime();
    }

    public void OnAnyLifeTimer(GameEntity entity, float value)
    {
        if (IsActiveAndEnabled) ShowTime();
    }

    protected override void OnCreated()
    {
        listener = Contexts.sharedInstance.game.CreateListenerEntity(this);
        listener.AddAnyLifeListener(this);
        listener.AddAnyLifeTimerListener(this);
    }

    protected override void OnEnabled()
    {
        Show(LifeService.Lives);
        ShowTime();
    }

    protected override void OnDisabled() => count?.Kill();

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    void CountTo(int lives)
    {
        if (lives == shown) return;
        // Gained lives pop and lost ones don't: a count from 2 through 3 to 4 punches the hearts
        // at index 2 and 3.
        if (lives > shown) Hearts[lives - 1].Transform.PunchScale(new(0.45f), 0.4f, vibrato: 4).Unscaled();
        Show(lives);
    }

    void Show(int lives)
    {
        shown = lives;
        LifeLabel?.Localize(texts => texts.LifeAmount($"{lives}"));
        foreach (var (index, heart) in Hearts.Index())
        {
            // Hearts beyond the configured maximum are hidden; those within it that are spent
            // stay, pale.
            heart.SceneObject.SetActive(index < LifeService.Max);
            heart.Color = index < lives ? Palette.Red : Palette.SoftInk.WithAlpha(0.3f);
        }
    }

    void ShowTime() => TimerLabel.Localize(texts => LifeService.AreFull
        ? texts.LifeStoreGetButtonTitleFull
        : texts.LifeCooldown(ChallengeLimits.Write((float)Math.Ceiling(LifeService.UntilNext.TotalSeconds))));
}
