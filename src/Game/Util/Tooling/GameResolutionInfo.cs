namespace Dravik.Util.Tooling;

public enum DevicePlatform { Android, Ios }

/// <summary>A screen that pictures of the game are made for.</summary>
public sealed record GameResolutionInfo(Vector2Int Resolution, DevicePlatform Platform);
