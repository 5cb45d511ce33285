namespace Dravik.Util.Logging;

public static class LoggingStyleConstants
{
    public const string ValueDark = "#CC84FD";
    public const string ValueLight = "#9F21F5";
    public const string VariableDark = "#75F791";
    public const string VariableLight = "#12D63C";

    /// <summary>For what was measured.</summary>
    public static string ValueColor => BrindleUtilsApplication.IsUsingEditorProSkin ? ValueDark : ValueLight;

    /// <summary>For the names of things.</summary>
    public static string VariableColor => BrindleUtilsApplication.IsUsingEditorProSkin ? VariableDark : VariableLight;
}

public static class LoggingStyleUtils
{
    public static string ColoredLog<T>(string? htmlColor, T toLog) => FormattableString.Invariant($"<color={htmlColor}>{toLog}</color>");
}

/// <summary>An argument of a log line that gets its colour only if the line is written.</summary>
public readonly struct LoggingStyledValue<TValue>(string htmlColor, TValue value)
{
    public static LoggingStyledValue<TValue> EmptyInstance => default;

    public static LoggingStyledValue<TValue> New(string htmlColor, TValue value) =>
        BrindleUtilsApplication.IsDebug ? new(htmlColor, value) : EmptyInstance;

    public override string ToString() => LoggingStyleUtils.ColoredLog(htmlColor, value);
}
