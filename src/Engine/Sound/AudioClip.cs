namespace Dravik.Engine.Sound;

/// <summary>A sound of the shipped content, by its name.</summary>
public sealed record AudioClip(string Name)
{
    /// <summary>Seconds; 0 when there is no such sound.</summary>
    public float Length => SoundFiles.LengthOf(Name);
}
