using Dravik.App.Platform;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.App.Support;

public enum HelpDeskStatus
{
    NotStarted = 0,
    Initializing = 1,
    Initialized = 2,
    Failed = 3,
}

/// <summary>The help is a page of the game itself: it needs no network, and is ready as soon as it is filled in.</summary>
public class HelpDeskView : ModalUiScreen
{
    public UiLabel Folder;
    public UiLabel Version;

    public virtual HelpDeskStatus Status => LinkedEntity == null ? HelpDeskStatus.Initializing : HelpDeskStatus.Initialized;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Folder.Localize(texts => DataFolder.Path is { } path ? Path.GetFullPath(path) : texts["Help.Progress.NotKept"]);
        Version.Text = $"{AppInfo.ProductName} {AppInfo.Version}";
    }
}
