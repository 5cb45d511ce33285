namespace Dravik.App.Config;

[Config, SingleInstance]
public sealed class AppConfigComponent : IComponent { public AppConfig value; }
