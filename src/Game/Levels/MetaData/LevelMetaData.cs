/*
 * Holds the figures of one level, which the timer, buttons and popups change during play and
 * StoredMetaData turns into JSON.
 */
namespace Dravik.Levels.MetaData;

public sealed class LevelMetaData
{
    public int Fails { get; set; }

    /// <summary>Seconds of play, over all attempts.</summary>
    public float Duration { get; set; }

    public int Retries { get; set; }
    public bool Skipped { get; set; }
    public bool Hint { get; set; }

    public override string ToString() =>
        FormattableString.Invariant($"Fails: {Fails}, Retries: {Retries}, Time: {Duration:n2}s, Hint: {Hint}");
}
