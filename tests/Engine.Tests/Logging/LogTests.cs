using Dravik.Engine.Logging;
using Xunit;

namespace Dravik.Engine.Tests.Logging;

public class LogTests
{
    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? line) => throw new IOException("Input/output error");
    }

    [Fact]
    public void A_closed_terminal_stops_nobody_who_has_something_to_say()
    {
        var terminal = Console.Error;
        Console.SetError(new ClosedTerminal());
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
