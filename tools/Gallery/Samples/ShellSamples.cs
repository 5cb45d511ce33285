using Dravik.App.CrossPromo;
using Dravik.App.Debugging;
using Dravik.App.Notifications;
using Dravik.Meta.News;

namespace Dravik.Tools.Gallery;

static class ShellSamples
{
    const string Store = "https://store.example/dravik";

    static Sample Notification => new()
    {
        Before = _ => NotificationService.Instance.ScheduleNotification(new() { Title = "Your gift is waiting", Body = "A new day, a new reward. Come and open it!" }),
        Seconds = 2,
    };

    static Sample Update => new("ForceUpdatePopup") { Config = { ["App.StoreUrl"] = Store }, Before = visit => visit.Contexts.app.isCanSkipUpdate = true };

    static Sample UpdateRequired => new("ForceUpdatePopup");

    static Sample SettingsWithStore => new("SettingsScreen") { Config = { ["App.StoreUrl"] = Store } };

    static Sample HelpEnd => new("HelpDeskScreen") { Then = visit => visit.Find<ScrollView>().NormalizedPosition = default };

    static Sample HelpMiddle => new("HelpDeskScreen") { Then = visit => visit.Find<ScrollView>().NormalizedPosition = new(0, 0.45f) };

    static Sample Help => new("HelpDeskScreen");

    static Sample News => new(NewContentPopupService.Asset)
    {
        Config =
        {
            ["Dravik.NewContentPopupConfig"] = new
            {
                MainContent = new[] { new { Text = "Bombs clear the way", Sprite = "Bomb" }, new { Text = "Chests with keys", Sprite = "Chest" }, new { Text = "Gifts", Sprite = "Gift" } },
                Skins = new[] { "Wooden", "Puffy", "Capsule" },
            },
        },
    };

    static Sample Promotion => new("CrossPromoPopup")
    {
        Config = { ["App.CrossPromoCreativesAndroid"] = new[] { new { BackgroundColor = "#9478F0", Foreground = "Rocket", StoreURL = Store } } },
    };

    static Sample PromotionTile => new()
    {
        Config =
        {
            ["Service.XpromoEntries"] = new[] { new { Name = "Rocket Run", GooglePlayAppId = "rocket", AndroidTracker = "", VideoClip = new { Blueprint = "RocketClip", Length = 6 } } },
        },
        Before = visit =>
        {
            visit.Contexts.app.isFirstSession = false;
            Blueprints.Register(typeof(ShellSamples).Assembly);
            visit.Game.CreateGameCanvasView(new Blueprint("Tile", Tile));
        },
    };

    static Sample DebugPages => new() { Options = options => options with { IsDebug = true }, Before = visit => visit.Find<DebugConsole>().Toggle(), Seconds = 1 };

    static Sample DebugPage => DebugPages with { Then = visit => visit.Find<DebugConsoleView>().ShowPage("Currency") };

    static SceneObject Tile()
    {
        var view = Build.View<EngineView>(out _);
        view.XpromoTile();
        return view;
    }

    [Blueprint("RocketClip")]
    static SceneObject Clip()
    {
        var clip = Build.Part<CanvasGroup>(out _, 252, 252);
        clip.Layer("Sky", Shapes.Panel, Palette.Purple);
        clip.Picture("Rocket", 180);
        return clip;
    }
}
