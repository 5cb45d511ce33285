/*
 * Checks that a WebRequest answers with a result for whatever a server does, instead of throwing.
 * TestServer runs locally and replies with raw text, a status and body, or nothing at all. The
 * tests compare the kind of result, the body and the timeout mark, and count what a second server
 * was asked.
 */
using Dravik.Engine.Web;
using Xunit;
using WebRequest = Dravik.Engine.Web.WebRequest;

namespace Dravik.Engine.Tests.Web;

public class WebRequestTests
{
    /// <summary>
    /// An error status keeps its body, while an answer that ends before its Content-Length is bad
    /// and loses what had arrived. Text that isn't HTTP counts as no connection, as does an empty
    /// reply.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nX-Region: de\r\nContent-Length: 2\r\n\r\nhi", WebResult.Success, "hi")]
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 2\r\n\r\nno", WebResult.HttpError, "no")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nbroken off", WebResult.BadAnswer, "")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 999999999\r\n\r\nendless", WebResult.BadAnswer, "")]
    [InlineData("no HTTP at all\r\n\r\n", WebResult.NoConnection, "")]
    [InlineData("", WebResult.NoConnection, "")]
    public async Task Every_answer_is_a_result(string raw, WebResult result, string body)
    {
        using var server = new TestServer(_ => raw);
        var answer = await new WebRequest(server.Address).Send();
        Assert.Equal((result, body, false), (answer.Result, answer.Body, answer.IsTimedOut));
        // The server sends X-Region, so this also checks that header names are found whatever
        // their case.
        if (answer.Success) Assert.Equal("de", answer.Headers["x-region"]);
        else Assert.NotEmpty(answer.Error);
    }

    [Fact]
    public async Task A_time_limit_of_zero_is_none()
    {
        using var server = new TestServer(200, "hi");
        // Zero switches the limit off. Taken literally, it would end the request at once.
        Assert.Equal("hi", (await new WebRequest(server.Address) { TimeLimit = TimeSpan.Zero }.Send()).Body);
    }

    [Fact]
    public async Task A_silent_server_is_given_up()
    {
        using var server = new TestServer(_ => null);
        var answer = await new WebRequest(server.Address) { TimeLimit = TimeSpan.FromMilliseconds(200) }.Send();
        // A timeout has no result of its own. It is NoConnection, and IsTimedOut tells it apart.
        Assert.Equal((WebResult.NoConnection, true), (answer.Result, answer.IsTimedOut));
    }

    [Theory]
    [InlineData(303)]
    [InlineData(307)]
    public async Task What_is_confidential_is_told_to_nobody_else(int redirect)
    {
        using var other = new TestServer(200, "log in");
        // By the rules of HTTP a 303 is followed with a GET, while a 307 repeats the method and
        // body, so both ways of passing something on are covered.
        using var server = new TestServer(_ => TestServer.Reply(redirect, "", ("Location", other.Address)));
        var request = new WebRequest(server.Address) { Method = HttpMethod.Delete, Headers = { ["x-api-key"] = "secret" }, Body = "me@example.org" };
        Assert.Equal("log in", (await request.Send()).Body);
        var answer = await (request with { IsConfidential = true }).Send();
        // The confidential copy stops at the redirect and returns its status as an error. The
        // count of 1 comes from the first request, which was allowed to follow.
        Assert.Equal((WebResult.HttpError, redirect, 1), (answer.Result, answer.Status, other.Requests.Count));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("nowhere")]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    [InlineData("http://")]
    public async Task What_is_no_web_address_is_neither_asked_nor_opened(string? address)
    {
        // An address that can't be used gives a result like any other failure, so callers need no
        // check of their own beforehand.
        Assert.Equal(WebResult.NoConnection, (await new WebRequest(address).Send()).Result);
        Assert.False(WebAddress.Open(address));
    }
}
