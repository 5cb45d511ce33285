/*
 * Pauses the game while the calendar is shown, takes the waiting days on one press and closes 1.5
 * seconds later. Link sets up the days, and Show brings back the button that an earlier claim has
 * hidden, since the popup is pooled. When its entity is destroyed, the screen lifts the pause and,
 * if a level is complete and no level-end popup is there, opens one.
 */
using Dravik.App.Audio;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Meta.Skins;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.DailyRewards;

/// <summary>One press takes every day that waits. Then the screen closes by itself, and play begins.</summary>
public sealed class DailyRewardScreenView : ModalUiPopup, IModalDelegate
{
    const float Linger = 1.5f;
    static readonly AudioClip fanfare = new("RewardReveal");

    public DailyRewardsView DailyRewardsView;
    public UiButton ClaimButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        DailyRewardsView.Setup();
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        ClaimButton.SceneObject.SetActive(true);
        Contexts.gameState.isPause = true;
    }

    public void AddListeners() => ClaimButton.AddClickListener(Claim);

    public void RemoveListeners() => ClaimButton.RemoveAllClickListeners();

    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);

        // It may also go with the whole game.
        if (!entity.isDestroyed) return;
        var game = Contexts.game;
        // Set whenever the screen closes, without asking whether a day was taken.
        game.isDailyRewardClaimed = true;
        Contexts.gameState.isPause = false;
        if (!game.isLevelComplete || ModalService.HasPopup<LevelEndPopupView>()) return;
        // The skin popup is chosen only while progress still has a skin to unlock.
        var hasSkin = SkinService.GetLockedSkins(SkinUnlockType.Progress).Length > 0;
        game.CreateGamePopup(hasSkin ? "Dravik LevelCompleteSkinPopup" : "Dravik LevelCompletePopup", isPooled: true);
    }

    void Claim(UiButtonBase button)
    {
        DailyRewardsView.Claim();
        // Hidden at once, so that it can't be pressed again while the screen lingers.
        ClaimButton.SceneObject.SetActive(false);
        Contexts.audio.CreateAppAudio(fanfare);

        // By then the skins may stand above it.
        var own = LinkedEntity;
        Tweens.After(Linger, () => own.Close()).Unscaled().Target(this);
    }
}
