namespace Dravik.App.Config;

/// <summary>Names, keys and addresses of the outside services.</summary>
public sealed class ServiceConfig;
