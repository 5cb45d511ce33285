using Dravik.Engine.Scene;
using Dravik.Monetization.Ads;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins;

/// <summary>A full progress skin can be had for a video, or is given up for now.</summary>
public sealed class SkinChoice : Component
{
    /// <summary>Seconds from the answer until the buttons are gone.</summary>
    public const float FadeDuration = 0.5f;

    static readonly AdCallParameters video = new("skin", "get_extra_skin");

    public Fold Fold;
    public UiButton GetSkinButton;
    public UiButton LoseSkinButton;

    GameEntity skin;
    Action<bool> onAnswer;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <param name="onAnswer">Hears whether the skin was won, in the step that stores it; the popup may be gone by then.</param>
    public void Offer(GameEntity skin, Action<bool> onAnswer)
    {
        (this.skin, this.onAnswer) = (skin, onAnswer);
        var data = skin.skinData.Value;
        GetSkinButton.Label.Localize(texts => texts.SkinProgressGetSkinButton(texts[data.LocalizedName]));
        SetChoosable(true);
        Fold.Open();
    }

    protected override void OnCreated()
    {
        GetSkinButton.AddClickListener(GetSkin);
        LoseSkinButton.AddClickListener(_ => Answer(isWon: false));
    }

    void GetSkin(UiButtonBase button)
    {
        SetChoosable(false);
        button.ShowRewardedVideo(video, () => Answer(isWon: true), () => SetChoosable(true), () => SetChoosable(true));
    }

    void Answer(bool isWon)
    {
        if (!skin.isEnabled) return;
        if (isWon) ProgressSkin.Win(Game, skin);
        else ProgressSkin.GiveUp(Game, skin);
        SetChoosable(false);
        if (IsAlive) Fold.Shut();
        onAnswer(isWon);
    }

    void SetChoosable(bool on) => GetSkinButton.IsInteractable = LoseSkinButton.IsInteractable = on;
}

public static class SkinChoiceLayout
{
    /// <summary>It takes no room until a skin is offered.</summary>
    public static SkinChoice SkinChoice(this Box box)
    {
        var buttons = box.Folded(out var fold);
        var choice = buttons.SceneObject.Add<SkinChoice>();
        choice.Fold = fold;
        choice.GetSkinButton = buttons.Rising(at: 0.1f).VideoButton().Named("GetSkinButton");
        choice.LoseSkinButton = buttons.Rising(at: 0.8f).Button("SkinProgress.LoseButton", UiButtonStyle.Subtle).Named("LoseSkinButton").OnEscape();
        return choice;
    }
}
