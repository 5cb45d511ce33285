namespace Dravik.Services.RemoteConfig;

public enum RemoteConfigSource
{
    Static,
    Remote,
    Default,
}

public sealed record RemoteConfigEntry(string Text, RemoteConfigSource Source);
