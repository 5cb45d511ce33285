/*
 * Fills the popup and starts its animation each time it is linked. Link reads the result and the
 * coins from the entity, so both must be added before that. It then creates one unscaled sequence,
 * into which Pop, Celebrate and RaiseCoins insert their parts at fixed times; none of them may be
 * called before it exists. ComboResult closes the popup.
 */
using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Combo;

/// <summary>Shows the level's best combo and what it pays, for a moment. A record sets the poppers off.</summary>
public sealed class ComboResultModalUiPopup : ModalUiPopup
{
    const float CoinsDelay = 0.15f, CoinsTime = 0.3f, CoinsRise = 60;

    static readonly AudioClip resultSound = new("combo/Result"), recordSound = new("combo/Record");

    public UiLabel ResultText;
    public UiLabel ComboLevelText;
    public RectTransform Flame;
    public UiImage LeftPopper;
    public UiImage RightPopper;
    public CanvasGroup CoinRow;
    public UiLabel CoinsRewardText;

    Sequence? motion;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Without a state the defaults apply: no record and level 0, shown as "x0".
        var result = entity.hasComboResultState ? entity.comboResultState : new();
        ResultText.LocalizeTextKey = result switch
        {
            { IsRecord: true } => "Combo.Result.Record",
            { ComboLevel: 0 } => "Combo.Result.None",
            _ => "Combo.Result.NoRecord",
        };
        ComboLevelText.Text = FormattableString.Invariant($"x{result.ComboLevel}");
        contexts.audio.CreateAppAudio(result.IsRecord ? recordSound : resultSound);

        // A reused popup may still hold the sequence of its last showing, which would animate the
        // same parts.
        motion?.Kill();
        motion = Tweens.Sequence().Unscaled().Target(this);
        Pop(Flame, at: 0);
        Pop(ComboLevelText.Transform, at: 0.08f);
        Celebrate(LeftPopper, result.IsRecord);
        Celebrate(RightPopper, result.IsRecord);
        CoinRow.SceneObject.SetActive(entity.hasDravikComboPopupCoins);
        if (entity.hasDravikComboPopupCoins) RaiseCoins(entity.dravikComboPopupCoins.Value);
    }

    void Pop(Transform part, float at)
    {
        // Set at once and not by the tween, which starts only at its time; otherwise the part
        // would stand at full size until then.
        part.LocalScale = Vector3.Zero;
        motion!.Insert(at, part.ScaleTo(1, 0.35f).Ease(Ease.OutBack));
    }

    void Celebrate(UiImage popper, bool isRecord)
    {
        popper.SceneObject.SetActive(isRecord);
        if (!isRecord) return;
        Pop(popper.Transform, at: 0);
        // Fires while the popper is still growing, which takes 0.35 s. Without an emitter nothing
        // happens.
        motion!.InsertCallback(0.2f, () => popper.SceneObject.GetInChildren<ParticleEmitter>()?.Play());
    }

    void RaiseCoins(int coins)
    {
        CoinsRewardText.Text = FormattableString.Invariant($"+{coins}");
        (CoinRow.Alpha, CoinRow.Rect.AnchoredPosition) = (0, new(0, -CoinsRise));
        // The row starts transparent and 60 below its place, and arrives at 0.15 + 0.3 = 0.45 s.
        motion!.Insert(CoinsDelay, CoinRow.Rect.AnchorYTo(0, CoinsTime)).Insert(CoinsDelay, CoinRow.FadeTo(1, CoinsTime));
    }
}
