namespace Dravik.Util.Showing;

/// <summary>Something that can be shown and hidden. The task ends when it has come or gone.</summary>
public interface IVisible
{
    Task SetVisible(bool visible, bool instantly, CancellationToken cancellation);
}

public sealed class NopVisible : IVisible
{
    public static readonly NopVisible Instance = new();

    public Task SetVisible(bool visible, bool instantly, CancellationToken cancellation) => Task.CompletedTask;
}
