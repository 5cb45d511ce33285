using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Currency;

/// <summary>The level is won: a feature shows what has come closer, then there are coins, then the next level.</summary>
public class LevelCompletePopupView : LevelEndPopupView, IUpdated
{
    const float WidgetStart = 0.3f, WidgetDelay = 0.2f, OfferDelay = 0.25f;

    public BonusCurrencyView CurrencyReward;
    public CurrencyUiView CurrencyUiView;
    public LevelEndWidget? Widget;

    /// <summary>What comes in once the feature's part is done.</summary>
    public Fold Rewards;

    bool isRewarded, isHurried;
    Tween? entrance;

    protected override string TitlesKey => "LevelComplete.Title";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        isRewarded = isHurried = false;
        Rewards.Close();
        CurrencyReward.Setup(contexts);
        Widget?.Setup(contexts);
    }

    /// <summary>A tap or the back key tells that the player has seen enough: the rest comes in faster.</summary>
    public void Update()
    {
        isHurried |= Pointer.WentDown() || Keyboard.WentDown(Key.Escape);
        if (!isHurried) return;
        entrance.Hurry();
        Widget?.Motion.Hurry();
    }

    /// <summary>From here on the level's own counter counts.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        CurrencyUiView.Hide(0, 0);
        base.OnDestroyed(entity);
    }

    protected override void Continue(UiButtonBase button) =>
        LevelCompleteHelper.Continue(Contexts, button, () => GoOn(LevelService.Kind!.GoOnAfterComplete));

    protected override void Enter()
    {
        CurrencyUiView.Show(0.3f, 0.3f);
        entrance = Entrance.Play(SceneObject).InsertCallback(WidgetStart, ShowWidget);
    }

    protected virtual void OnRewardsShown() => CurrencyReward.ShowAnimation();

    /// <summary>However a feature fares, there is a way on.</summary>
    void ShowWidget()
    {
        if (Widget is not { SceneObject.ActiveSelf: true })
        {
            ShowRewards();
            return;
        }
        try
        {
            Widget.Show(WidgetDelay, ShowRewards);
        }
        catch (Exception error)
        {
            Log.Error($"{Widget} failed at the level's end", error);
            ShowRewards();
        }
    }

    void ShowRewards()
    {
        if (isRewarded || IsClosed) return;
        isRewarded = true;
        entrance = Rewards.Open().InsertCallback(OfferDelay, OnRewardsShown);
    }
}
