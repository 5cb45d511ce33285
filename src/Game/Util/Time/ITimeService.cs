namespace Dravik.Util.Time;

public interface ITimeService
{
    DateTime UtcNow { get; }
    DateTime LocalNow { get; }
}

public sealed class NopTimeService : ITimeService
{
    public static readonly NopTimeService Instance = new();

    public DateTime UtcNow => DateTime.MinValue;
    public DateTime LocalNow => DateTime.MinValue;
}
