namespace Dravik.App.Boot;

public record struct CurrentPlatformData(bool isEngineEditor, bool isAndroid, bool isIos);
