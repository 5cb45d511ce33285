using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;
using Dravik.Util.Locator;

namespace Dravik.Meta.InventoryCoins;

/// <summary>A counter that pulses with each step upwards.</summary>
public sealed class CoinDisplayView : BehaviourActiveInstanceTrack<CoinDisplayView>
{
    public const float CountTime = 1;

    int? shown;
    Tween? count, pulse;

    public UiLabel Text;
    public CanvasGroup CanvasGroup;

    /// <summary>It asks the locator's <see cref="ICoinsService"/> whenever it appears.</summary>
    public bool SetCurrentAmountOnEnable { get; set; } = true;

    /// <summary>The number that it counts from; none before the first. Setting it ends a count.</summary>
    public int? Value
    {
        get => shown;
        set
        {
            count?.Kill();
            shown = value;
            if (value is { } number) Write(number);
        }
    }

    /// <summary>Counts to a number. Hidden, or without a number so far, it takes it at once and gives no tween.</summary>
    public Tween? Play(int value)
    {
        count?.Kill();
        if (SceneObject.ActiveInHierarchy && shown is { } start)
            return count = Tweens.Run(0, 1, CountTime, way => Step((int)double.Lerp(start, value, way))).Target(this);
        Value = value;
        return null;
    }

    internal void Write(int number) => Text.Text = number.ToText();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!SetCurrentAmountOnEnable) return;
        if (ServiceLocator.TryGet<ICoinsService>(out var coins)) Value = coins.GetCoinAmount();
        else Log.Error("Could not find coins service");
    }

    void Step(int number)
    {
        if (number == shown) return;
        if (number > shown)
        {
            pulse?.Kill();
            pulse = Tweens.Sequence().Append(Rect.ScaleTo(1.1f, 0.2f)).Append(Rect.ScaleTo(1, 0.1f));
        }
        shown = number;
        Write(number);
    }
}

/// <summary>The badge that shows how many coins came.</summary>
public sealed class CoinAwardView : Component
{
    public UiLabel Text;
}
