/*
 * Builds one text by handing the same builder through nested loggables, each of which writes its
 * lines and may append others. The indentation is shared state, so a loggable that increases it
 * must decrease it again before returning.
 */
using System.Text;

namespace Dravik.Util.Logging;

public interface ILoggable
{
    void Log(LogBuilder logBuilder);
}

/// <summary>Makes a text of indented lines.</summary>
public sealed class LogBuilder
{
    const int Step = 4;

    readonly StringBuilder text = new();
    int indentation;

    public static string FromLoggable(ILoggable loggable) => new LogBuilder().Append(loggable).ToString();

    public LogBuilder AppendLine(string line)
    {
        // Indents the start only: after a line break inside the text, the rest begins at column 0.
        text.Append(' ', indentation).AppendLine(line);
        return this;
    }

    public LogBuilder Append(ILoggable loggable)
    {
        loggable.Log(this);
        return this;
    }

    public LogBuilder AppendWithIndentation(ILoggable loggable) => IncreaseIndentation().Append(loggable).DecreaseIndentation();
    public LogBuilder AppendWithNameAndIndentation(string name, ILoggable loggable) => AppendLine(name).AppendWithIndentation(loggable);
    public LogBuilder IncreaseIndentation() => Indent(Step);
    public LogBuilder DecreaseIndentation() => Indent(-Step);

    public override string ToString() => text.ToString();

    LogBuilder Indent(int spaces)
    {
        // Stops at 0, so a surplus decrease is lost.
        indentation = Math.Max(0, indentation + spaces);
        return this;
    }
}
