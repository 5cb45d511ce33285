/*
 * Plays one award step on the counter. Count first calls Prepare to set the starting state, then
 * sends out flying particles and runs the number up through Rise, with a level-up at the end if
 * the step has one. The caller chains the next step to the returned sequence. Write is the one
 * place that changes amount and bar, and it relies on the cost that Prepare has set.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.Currency;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Tokens;

/// <summary>The token counter: what the level being worked on holds, and how many levels are unlocked.</summary>
public sealed class BattlePassTokenUiView : Component
{
    /// <summary>More would only hide each other.</summary>
    const int MostFlying = 40;

    static readonly AudioClip levelUp = new("SkinFull");

    Tween? punch;
    /// <summary>
    /// The amount last written, and the cost of the level it is measured against.
    /// </summary>
    int shown, cost;

    public BattlePassBinding Season;
    public UiImage Icon;
    public UiLabel MoneyText;
    public ProgressBar Bar;
    public UiLabel LevelLabel;

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>Stands as it did before the step. From now on the pass's tokens fly to it.</summary>
    public void Prepare(BattlePassEntity pass, BattlePassTokenAwardLevelStep step)
    {
        // Binding is needed only when the pass changes. The object is off while its flying target
        // takes the new particle type, and comes on again with that type in place.
        if (pass != Season.Pass)
        {
            SceneObject.SetActive(false);
            Icon.SceneObject.GetOrAdd<FlyingTarget>().Type = Season.Bind(pass).battlePassFlyingParticleType.Value;
        }
        SceneObject.SetActive(true);
        // Has to come before Write, which divides by it. The level must be below the top, and the
        // level-up system makes steps only from such levels.
        cost = pass.Config.Levels[step.BeforeAwardLevel].LevelUpCost;
        SetCurrentLevel(new StaticText0($"{step.BeforeAwardLevel}"));
        Write(step.StartTokenAmount);
    }

    public void SetCurrentLevel(IText0 level) => LevelLabel.SetText(level);

    public Sequence Count(BattlePassEntity pass, BattlePassTokenAwardLevelStep step)
    {
        Prepare(pass, step);
        var (config, gain) = (Contexts.config.currency, step.EndTokenAmount - step.StartTokenAmount);
        // A gain of 100 sends 40 particles, yet the number still counts all 100. A step without
        // gain sends none.
        if (gain > 0)
            Contexts.game.CreateEntity().AddStartFlyingParticles(pass.battlePassFlyingParticleType.Value, Screen.Size / 2, Math.Min(gain, MostFlying));

        // A single token gets a shorter count, by two delays: 1 second with delays of 0.1 becomes
        // 0.8. It is kept from falling below 0.
        var duration = Math.Max(0, config.FlyingMoneyDuration - (gain == 1 ? 2 * config.FlyingMoneyDelay : 0));
        var sequence = Tweens.Sequence().Unscaled().Target(this)
            .Append(Tweens.Run(step.StartTokenAmount, step.EndTokenAmount, duration, amount => Rise((int)amount)).Ease(Ease.InQuad))
            .Join(Transform.PunchScale(new(0.08f), 0.35f, vibrato: 4));
        // Equal levels mark the leftover step of an award, which ends within its level.
        if (step.AfterAwardLevel == step.BeforeAwardLevel) return sequence;
        return sequence.AppendCallback(() => ShowLevelUp(step)).Append(LevelLabel.Transform.Parent!.PunchScale(new(0.35f), 0.45f, vibrato: 5));
    }

    void ShowLevelUp(BattlePassTokenAwardLevelStep step)
    {
        Contexts.audio.CreateAppAudio(levelUp);
        // MaxLevel is the number of levels, so reaching it means that none is left and the text
        // replaces the number.
        SetCurrentLevel(step.AfterAwardLevel < step.MaxLevel ? new StaticText0($"{step.AfterAwardLevel}") : new LocalizedText0("BattlePass.MaxLevel"));
    }

    void Rise(int amount)
    {
        // The tween runs on fractions and is cut to whole numbers: 7.2 and 7.9 are both 7. Without
        // this check the punch would start over in every frame.
        if (amount == shown) return;
        Write(amount);
        // Two punches at once would both set the icon's scale.
        punch?.Kill();
        punch = Tweens.Sequence().Unscaled().Target(this).Append(Icon.Transform.ScaleTo(1.1f, 0.2f)).Append(Icon.Transform.ScaleTo(1, 0.1f));
    }

    void Write(int amount)
    {
        shown = amount;
        MoneyText.Localize(texts => texts.BattlePassProgress($"{amount}", $"{cost}"));
        Bar.Value = (float)amount / cost;
    }
}
