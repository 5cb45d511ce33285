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

    internal static void StoreVersion() => LatestVersion = AppInfo.Version.ToString();
}

/// <summary>A fresh install has no news, even if the player never gets from its first start to a game.</summary>
public sealed class FirstVersionSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        if (contexts.app.isFirstSession) NewContentPopupService.StoreVersion();
    }
}

/// <summary>Tells once, over the first menu after an update, what is new.</summary>
public sealed class NewContentPopupSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.GameReady);

    protected override bool Filter(AppEntity entity) =>
        contexts.config.dravik is { NewContentPopupEnabled: true, NewContentPopupConfig: not null }
        && Version.TryParse(NewContentPopupService.LatestVersion, out var known) && AppInfo.Version > known;

    protected override void Execute(List<AppEntity> entities) => PopupQueue.Add(NewContentPopupService.Asset, () =>
    {
        NewContentPopupService.StoreVersion();
        return NewContentPopupService.ShowPopup(contexts);
    }, overScreens: true);
}
