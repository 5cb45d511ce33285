/*
 * Runs the popup in which the player spends keys on chests. Link creates a ChestGameRound that
 * decides what the chests hold, so it has to run before a click can come in. A click on a closed
 * chest takes a key from ChestGameService, asks the round for the prize, owes it to the player and
 * shows it. Opened chests and finished videos both end in UpdateControls, which picks one of three
 * states: keys in hand, no keys and a video on offer, or all chests open.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Chests;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Chests;

/// <summary>Each key opens a chest. When the keys are spent, a video brings another set.</summary>
public sealed class ChestGamePopupView : ModalUiPopup, IModalDelegate, IBackHandler
{
    const float Fade = 0.5f, DismissDelay = 3;
    static readonly AdCallParameters ad = new(ChestGameService.Location, ChestGameService.Location);

    public ChestView[] Chests;
    public UiImage BestRewardIcon;
    public UiLabel BestRewardLabel;
    public UiImage BestRewardWon;
    public KeySlots Keys;
    public RectTransform GetKeyControls;
    public UiButton GetKeyButton;
    public UiButton DismissButton;
    public CanvasGroup DismissGroup;
    public RectTransform AllOpenControls;
    public UiButton ContinueButton;
    public Tooltip KeyRequiredTooltip;

    ChestGameRound round;
    Sequence? appearing;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // With no skin left to win the id is null, and the round makes the best prize coins.
        round = new(contexts.config.chestGame, ChestGameService.GetReward()?.Id, RandomService.Game);
        // Nothing is open yet, so ClosedChests is the size of the game: with three chests, indexes
        // 0 to 2 are shown and set up, and the parents of the others are switched off.
        for (var i = 0; i < Chests.Length; i++)
        {
            Chests[i].Transform.Parent!.SceneObject.SetActive(i < round.ClosedChests);
            if (i < round.ClosedChests) Chests[i].Setup();
        }
        BestRewardIcon.Sprite = round.BestPrize.Icon;
        BestRewardLabel.Localize(round.BestPrize.Describe);
        BestRewardWon.SceneObject.SetActive(false);
        GetKeyButton.Label.Localize(texts => ChestGameService.KeyCap == 1
            ? texts.ChestGameMainPopupRvGetKeyLabel
            : texts.ChestGameMainPopupRvGetKeysLabel(ChestGameService.KeyCap.ToText()));
        UpdateControls();
    }

    public void AddListeners()
    {
        foreach (var chest in Chests) chest.AddClickListener(OnChestClicked);
        GetKeyButton.AddClickListener(OnGetKeyButtonPressed);
        DismissButton.AddClickListener(Continue);
        ContinueButton.AddClickListener(Continue);
    }

    public void RemoveListeners()
    {
        foreach (var button in (UiButtonBase[])[.. Chests, GetKeyButton, DismissButton, ContinueButton]) button.RemoveAllClickListeners();
    }

    /// <summary>
    /// The press counts as handled even if Continue finds the popup closed already.
    /// </summary>
    public bool TryGoBack()
    {
        Continue(ContinueButton);
        return true;
    }

    void OnChestClicked(UiButtonBase button)
    {
        var chest = (ChestView)button;
        KeyRequiredTooltip.Hide();
        // This comes before TryUseKey, so that a click on an open chest or in a closing popup
        // costs no key.
        if (IsClosed || chest.IsOpen) return;
        if (!ChestGameService.TryUseKey())
        {
            CommonSounds.Refusal();
            var text = Contexts.app.localization.value.ChestGameMainPopupKeyRequiredTooltipLabel;
            KeyRequiredTooltip.Show(chest.Transform.Position.AsVector2(), text, seconds: 1.5f);
            return;
        }
        // The round compares this index with that of its best chest. Each call takes one chest off
        // ClosedChests, so it must run once for a chest, and before UpdateControls.
        var (prize, isBest) = round.Open(Array.IndexOf(Chests, chest));
        chest.IsInteractable = false;
        chest.Inside.Light.SceneObject.SetActive(isBest);
        chest.Open(RewardService.Owe(prize, new(ChestGameService.Location)).DueWith(LinkedEntity));
        if (isBest) MarkBestRewardWon();
        Contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
        UpdateControls();
    }

    void MarkBestRewardWon()
    {
        BestRewardWon.SceneObject.SetActive(true);
        // Starts from nothing, or the badge would stand at full size through the 0.8 seconds of
        // delay.
        BestRewardWon.Transform.LocalScale = Vector3.Zero;
        BestRewardWon.Transform.ScaleTo(1, 0.4f).Ease(Ease.OutBack).Delay(0.8f).Unscaled();
    }

    void OnGetKeyButtonPressed(UiButtonBase button) => button.ShowRewardedVideo(ad, GrantKeys, onFailed: UpdateControls, onGivenUp: UpdateControls);

    void GrantKeys()
    {
        // AddKeys reads the stored count, so without that component there is nothing to add to.
        if (!Contexts.game.hasChestGameCollectedKeys) return;
        ChestGameService.AddKeys(ChestGameService.KeyCap);
        CommonSounds.Bonus();
        // Makes the next chest the best one, unless the best prize is already won.
        round.OnVideoWatched();
        UpdateControls();
    }

    void Continue(UiButtonBase button)
    {
        if (IsClosed) return;
        // NotReady means that no video was watched and the best prize was not won; in the other
        // states the player leaves without this ad.
        if (round.Status == BestRewardStatus.NotReady) AdService.Instance.ShowInterstitial(ad);
        LinkedEntity.Close();
    }

    void UpdateControls()
    {
        if (IsClosed) return;
        var (isAllOpen, hasKeys) = (round.ClosedChests == 0, ChestGameService.Keys > 0);
        // A sequence left running would still reach its callback and let the player leave after
        // new keys came in.
        appearing?.Kill();
        Keys.SceneObject.SetActive(!isAllOpen && hasKeys);
        // Follows the switch above, because KeySlots animates only while it is active: when the
        // last key is spent, the row is hidden and the key vanishes at once.
        Keys.Show(ChestGameService.Keys);
        GetKeyControls.SceneObject.SetActive(!isAllOpen && !hasKeys);
        AllOpenControls.SceneObject.SetActive(isAllOpen);
        DismissGroup.Alpha = 0;
        AllowLeaving(isAllOpen);
        if (isAllOpen) appearing = Appear(AllOpenControls);
        else if (!hasKeys)
        {
            // Out of keys, the player sees the video offer alone for three seconds. Then leaving
            // is allowed, and the dismiss button takes clicks from the start of its fade.
            appearing = Appear(GetKeyControls)
                .AppendInterval(DismissDelay)
                .AppendCallback(() => AllowLeaving(true))
                .Append(DismissGroup.FadeTo(1, Fade));
        }
    }

    void AllowLeaving(bool isAllowed)
    {
        DismissGroup.BlocksRaycasts = isAllowed;
        UiPopup.BackButton!.SceneObject.SetActive(isAllowed);
    }

    static Sequence Appear(RectTransform controls)
    {
        Entrance.Hide(controls.SceneObject);
        return Entrance.Play(controls.SceneObject);
    }
}
