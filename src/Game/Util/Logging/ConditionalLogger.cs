using System.Globalization;

namespace Dravik.Util.Logging;

public interface ILogOutput
{
    void Output(LogLevel level, string log);
}

public sealed class EngineLogOutput : ILogOutput
{
    public static readonly EngineLogOutput Instance = new();

    public void Output(LogLevel level, string log)
    {
        if (Enum.IsDefined(level)) Log.Sink(level, log, null);
    }
}

/// <summary>Writes only while a condition holds. Otherwise it doesn't even make the text.</summary>
public class ConditionalLogger(Func<bool> condition, ILogOutput output)
{
    /// <summary>Without arguments braces are text like any other.</summary>
    public void Log(LogLevel level, string log, params ReadOnlySpan<object?> arguments)
    {
        if (condition()) output.Output(level, arguments.IsEmpty ? log : string.Format(CultureInfo.InvariantCulture, log, arguments));
    }
}

public sealed class DebugOnlyEngineLogger() : ConditionalLogger(() => BrindleUtilsApplication.IsDebug, EngineLogOutput.Instance)
{
    public static readonly DebugOnlyEngineLogger Instance = new();
}
