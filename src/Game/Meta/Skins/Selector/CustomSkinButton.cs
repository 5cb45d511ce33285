/*
 * Turns a button into the way to the skin screen and decides when it shows and when it carries a
 * mark. OnCreated subscribes to the game's skin and level events and to the wallet. Each event
 * only triggers a fresh look at the game state, so the arguments passed in are ignored. OpensSkins
 * adds the component to an existing button and hands it the button and the mark.
 */
using Dravik.App.UserData;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;
using Dravik.Ui.Blocks;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

/// <summary>Leads to the skins. It calls for the player when there is a new one, or coins enough to get one.</summary>
public sealed class CustomSkinButton : Component, IAnyUnseenThemesListener, IAnyUnseenThemesRemovedListener, IAnySkinCostListener, IAnyCurrentLevelListener
{
    public UiButtonBase Button;
    public UiAnimation Notification;

    /// <summary>
    /// Lives from OnCreated to OnDestroyed, not just while enabled, so a level change still arrives
    /// while the button is hidden and can show it again.
    /// </summary>
    GameEntity listener;

    static Contexts Contexts => Contexts.sharedInstance;
    static GameContext Game => Contexts.game;

    public void OnAnyUnseenThemes(GameEntity entity, string value) => UpdateNotification();
    public void OnAnyUnseenThemesRemoved(GameEntity entity) => UpdateNotification();
    public void OnAnySkinCost(GameEntity entity, string type, int value) => UpdateNotification();
    public void OnAnyCurrentLevel(GameEntity entity, int value) => UpdateVisible();

    protected override void OnCreated()
    {
        listener = Game.CreateListenerEntity(this);
        listener.AddAnyUnseenThemesListener(this);
        listener.AddAnyUnseenThemesRemovedListener(this);
        listener.AddAnySkinCostListener(this);
        listener.AddAnyCurrentLevelListener(this);
        BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;
        Button.AddClickListener(Open);
    }

    protected override void OnStarted() => UpdateVisible();
    protected override void OnEnabled() => UpdateNotification();

    protected override void OnDestroyed()
    {
        // The wallet outlives this button, so the handler has to be taken off here or it would go
        // on calling a destroyed component.
        BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;
        listener.DestroyListenerEntity(this);
    }

    void OnBalanceChanged(string currency, int balance) => UpdateNotification();

    /// <summary>
    /// An endless challenge shows the button whatever the level; otherwise a current level must
    /// exist and SkinUnlockLevel must be reached.
    /// </summary>
    void UpdateVisible() => Button.SceneObject.SetActive(
        Game.isChallengeEndless || Game.hasCurrentLevel && LevelService.HasReached(Contexts.config.skin.SkinUnlockLevel));

    void UpdateNotification()
    {
        var balance = CurrencyService.GetGoldCurrencyBalance();
        // A price counts only if a skin for coins of the same type is left. With 500 coins, a
        // price of 400 for a type with none left raises no mark.
        Notification.Toggle(Game.GetGroup(GameMatcher.UnseenThemes.NoneOf(GameMatcher.Destroyed)).Count > 0
            || Game.GetGroup(GameMatcher.SkinCost).Any(price => price.skinCost.Value <= balance
                && SkinReward.FindLeft(SkinUnlockType.Money).Any(skin => skin.skinType.Value == price.skinCost.Type)));
    }

    static void Open(UiButtonBase button)
    {
        Tracking.Instance.TrackSkinSelectorButton();
        Game.CreateGamePopup("Custom SkinScreen", isPooled: true);
    }
}

public static class SkinButtonLayout
{
    /// <summary>Makes any button the way to the skins.</summary>
    public static CustomSkinButton OpensSkins(this UiButtonBase button)
    {
        var skins = button.SceneObject.Add<CustomSkinButton>();
        skins.Button = button.Named("SkinButton").Catching(SkinReward.Particles);
        // A tile button that has a mark lends it; any other button gets a new badge.
        skins.Notification = (button as TileButton)?.Mark ?? Box.On(button).Badge();
        return skins;
    }
}
