using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Dravik.Testing;

/// <param name="Target">The path with its query, as it was sent.</param>
public sealed record ServedRequest(string Method, string Target, IReadOnlyDictionary<string, string> Headers, string Body);

/// <summary>A real web server on the loopback address. It answers what the test says and keeps what it was asked.</summary>
public sealed class TestServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource end = new();
    readonly ConcurrentQueue<ServedRequest> requests = new();

    public TestServer(int status = 200, string body = "") : this(_ => Reply(status, body)) { }

    public TestServer(Func<ServedRequest, string?> answer)
    {
        Answer = answer;
        listener.Start();
        Address = $"http://{listener.LocalEndpoint}";
        _ = Task.Run(Listen);
    }

    /// <summary>Without a slash at its end. After the server's end nobody answers there.</summary>
    public string Address { get; }

    /// <summary>The text that goes over the wire, mostly a <see cref="Reply"/>; none keeps silent for good. It is called on another thread.</summary>
    public Func<ServedRequest, string?> Answer { get; set; }

    public IReadOnlyList<ServedRequest> Requests => [.. requests];

    public static string Reply(int status, string body = "", params (string Name, string Value)[] headers) =>
        $"HTTP/1.1 {status} {(HttpStatusCode)status}\r\nConnection: close\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n"
        + string.Concat(headers.Select(header => $"{header.Name}: {header.Value}\r\n")) + $"\r\n{body}";

    public void Dispose()
    {
        end.Cancel();
        listener.Dispose();
    }

    async Task Listen()
    {
        while (true) _ = Serve(await listener.AcceptTcpClientAsync(end.Token));
    }

    async Task Serve(TcpClient client)
    {
        using var stream = client.GetStream();
        var request = await Read(stream);
        requests.Enqueue(request);
        if (Answer(request) is { } answer) await stream.WriteAsync(Encoding.UTF8.GetBytes(answer), end.Token);
        else await Task.Delay(Timeout.Infinite, end.Token);
    }

    async Task<ServedRequest> Read(Stream stream)
    {
        // One character for each byte, so that the body's length can be counted.
        var reader = new StreamReader(stream, Encoding.Latin1);
        var first = (await reader.ReadLineAsync(end.Token))!.Split(' ');
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while ((await reader.ReadLineAsync(end.Token))?.Split(':', 2) is [var name, var value]) headers[name] = value.Trim();
        var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length > 0) await reader.ReadBlockAsync(body, end.Token);
        return new(first[0], first[1], headers, Encoding.UTF8.GetString(Encoding.Latin1.GetBytes(body)));
    }
}
