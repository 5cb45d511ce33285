/*
 * Shows one prize of the hammer tower, either as a picture or as an amount of coins. Setup has to
 * come first, and again for new prizes, since it also puts out the light. Claim only marks the
 * slot; the payment is made by Collect, with the reward it is handed.
 */
using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>A slot of the tower, with its prize.</summary>
public sealed class HammerGameRewardItemView : Component
{
    const float PunchStrength = 0.3f, PunchDuration = 0.4f;

    public Transform PunchTransform;
    public SpriteRenderer Coin;
    public WorldLabel CoinLabel;
    public SpriteRenderer SkinIcon;

    /// <summary>The golden plate and the light of a slot that is won.</summary>
    public SceneObject ClaimedMark;

    /// <summary>
    /// The mark itself is the state, so hiding it in Setup makes the slot claimable again.
    /// </summary>
    public bool IsClaimed => ClaimedMark.ActiveSelf;

    public void Setup(MiniGameRewardData prize)
    {
        SkinIcon.Picture = prize.IconOverride ?? prize.SkinIcon;
        CoinLabel.Text = prize.CoinAmount.ToText();
        CoinLabel.SceneObject.SetActive(SkinIcon.Picture == null);
        Coin.SceneObject.SetActive(SkinIcon.Picture == null);
        ClaimedMark.SetActive(false);
    }

    public void Appear()
    {
        SceneObject.SetActive(true);
        Punch();
    }

    /// <summary>Only lights it.</summary>
    /// <param name="note">From 0; the higher slots sound higher.</param>
    public void Claim(int note)
    {
        if (IsClaimed) return;
        ClaimedMark.SetActive(true);
        Contexts.sharedInstance.audio.CreateGameAudio(new AudioClip($"HammerSlot{note + 1}"));
        Punch();
    }

    /// <summary>The coins fly from here.</summary>
    public void Collect(OwedReward? owed)
    {
        var place = Contexts.sharedInstance.game.camera.Value.WorldToScreenPoint(Transform.Position).AsVector2();
        // Nothing owed ends in the warning too, as null isn't true. Only coins are given a place
        // on the screen to start from.
        if (owed?.Pay(owed.Reward.Settle() is CoinReward ? place : null) != true) Log.Warn($"failed to collect reward {SceneObject.Name}");
    }

    void Punch()
    {
        MiniGamesService.Rumble();
        // Ends the last punch first, so that quick punches don't start from a swollen size.
        Tweens.Complete(PunchTransform);
        PunchTransform.PunchScale(new(PunchStrength), PunchDuration, vibrato: 0, elasticity: 0);
    }
}
