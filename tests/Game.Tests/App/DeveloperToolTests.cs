/*
 * Checks two developer tools: the frame profiler, by the lines it logs, and the retry sample, by
 * the requests that reach two local servers. The profiler test replaces the log sink and then
 * opens and closes nested frames by hand. The retry test starts both requests together and waits
 * in real time until both are finished.
 */
using Dravik.App.Debugging;
using Dravik.Engine.Logging;
using Xunit;

namespace Dravik.Tests.App;

public class DeveloperToolTests
{
    [Fact]
    public void The_profile_is_printed_once_when_the_last_frame_closes_with_children_before_their_parent()
    {
        using var game = new GameHost(new() { IsDebug = true });
        var lines = new List<string>();
        Log.Sink = (_, line, _) => lines.Add(line);
        Profiling.CreateFrame("outer");
        // A frame without a name is expected to be printed under the class and method that opened
        // it.
        Profiling.CreateFrame();
        Profiling.AddMarker("mark");
        Profiling.CloseFrame();
        // The outer frame is still open, so this call must add nothing. The one line so far is the
        // marker itself.
        Profiling.Print();
        Assert.Contains("<b>MARKER: mark</b>", Assert.Single(lines));
        Profiling.CloseFrame();
        Profiling.Print();
        // The marker line logged earlier is skipped. The inner frame and its marker follow, both
        // indented by two tabs, and the outer frame comes last without indentation.
        Assert.Collection(lines.Skip(1).Where(line => !line.Contains("No info")),
            line => Assert.Matches(@"^\t\t\[F.* DeveloperToolTests::The_profile", line),
            line => Assert.Matches(@"^\t\t\[F.*MARKER", line),
            line => Assert.Matches(@"^\[F.* outer\(\)", line));
    }

    [Fact]
    public void The_retry_sample_takes_an_error_status_as_an_answer_and_tries_a_dead_line_six_times()
    {
        using var failing = new TestServer(500);
        // This reply is not valid HTTP, so the request ends in an exception and not in a status.
        // It is sent six times before the task fails, while the 500 is accepted after one request.
        using var dead = new TestServer(_ => "no HTTP\r\n\r\n");
        using var game = GameHost.Start(new());
        var sample = new RetrySample { TestService = failing.Address, MissingHost = dead.Address };
        var (answered, lost) = (sample.SendFailedRequest(), sample.SendExceptionRequest());
        game.UntilInRealTime(() => answered.IsCompleted && lost.IsCompleted);
        Assert.Equal("/status/500", Assert.Single(failing.Requests).Target);
        Assert.Equal((true, true, 6), (answered.IsCompletedSuccessfully, lost.IsFaulted, dead.Requests.Count));
    }
}
