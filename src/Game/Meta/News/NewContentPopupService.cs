using Dravik.App.Platform;
using Dravik.Engine.Drawing;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.News;

/// <summary>What an update has brought.</summary>
/// <param name="Skins">Their ids.</param>
public sealed record NewContentPopupConfig(MainNewContentData[] MainContent, string[] Skins);

/// <param name="Text">Is shown as it stands.</param>
public sealed record MainNewContentData(string Text, Picture Sprite);

public static class NewContentPopupService
{
    public const string Asset = "content_update_56";

    static readonly Stored<string> latestVersion = new("NewContentPopup.LatestVersion", "0.0");

    /// <summary>The version whose news the player has been shown, or began with.</summary>
    public static string LatestVersion { get => latestVersion.Value; set => latestVersion.Value = value; }

    public static GameEntity ShowPopup(Contexts contexts) => contexts.game.CreateGamePopup(Asset);
}

/// <summary>Tells once, over the first menu after an update, what is new.</summary>
public sealed class NewContentPopupSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    /// <summary>Not only when the menu stands: a window that is minimised on the way there ends the first session.</summary>
    public void Initialize()
    {
        if (contexts.app.isFirstSession) StoreVersion();
    }

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.GameReady);

    protected override bool Filter(AppEntity entity) =>
        contexts.config.dravik is { NewContentPopupEnabled: true, NewContentPopupConfig: not null }
        && Version.TryParse(NewContentPopupService.LatestVersion, out var known) && AppInfo.Version > known;

    protected override void Execute(List<AppEntity> entities) => PopupQueue.Add(NewContentPopupService.Asset, () =>
    {
        StoreVersion();
        return NewContentPopupService.ShowPopup(contexts);
    }, overScreens: true);

    static void StoreVersion() => NewContentPopupService.LatestVersion = AppInfo.Version.ToString();
}
