/*
 * Keeps one app and one service configuration in the Config context.
 */
namespace Dravik.App.Config;

[Config, SingleInstance]
public sealed class AppConfigComponent : IComponent { public AppConfig value; }

[Config, SingleInstance]
public sealed class ServiceConfigComponent : IComponent { public ServiceConfig value; }
