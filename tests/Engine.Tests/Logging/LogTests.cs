/*
 * Checks that Log.WriteToConsole swallows the IOException or UnauthorizedAccessException of an
 * error output that can't be written, so the caller goes on.
 */
using Dravik.Engine.Logging;
using Xunit;

namespace Dravik.Engine.Tests.Logging;

public class LogTests
{
    sealed class ClosedOutput(Exception refusal) : StringWriter
    {
        public override void WriteLine(string? line) => throw refusal;
    }

    public static TheoryData<Exception> Refusals => [new IOException("Input/output error"), new UnauthorizedAccessException("Bad file descriptor")];

    [Theory]
    [MemberData(nameof(Refusals))]
    public void A_closed_terminal_or_output_stops_nobody_who_has_something_to_say(Exception refusal)
    {
        var terminal = Console.Error;
        // Console.Error belongs to the whole process, so the finally block puts it back even if
        // the call throws.
        Console.SetError(new ClosedOutput(refusal));
        try
        {
            Log.WriteToConsole(LogLevel.Error, "Nobody reads this", null);
        }
        finally
        {
            Console.SetError(terminal);
        }
    }
}
