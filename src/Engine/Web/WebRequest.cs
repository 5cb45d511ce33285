using System.Net;
using System.Text;

namespace Dravik.Engine.Web;

public enum WebResult
{
    Success,
    /// <summary>No address, no network, no answer in time, or cancelled.</summary>
    NoConnection,
    /// <summary>The server answered with an error status.</summary>
    HttpError,
    /// <summary>The answer broke off, or is too long.</summary>
    BadAnswer,
}

public sealed record WebResponse(WebResult Result, string Error = "", int Status = 0, string Body = "")
{
    static readonly IReadOnlyDictionary<string, string> none = new Dictionary<string, string>();

    public bool Success => Result == WebResult.Success;

    /// <summary>It failed because the time limit had run out.</summary>
    public bool IsTimedOut { get; init; }

    /// <summary>Found by their names in any case.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; init; } = none;
}

/// <summary>A question to a web server. Whatever goes wrong comes back as its result, never as an exception.</summary>
public sealed record WebRequest(string? Address)
{
    const int LongestBody = 4 << 20;

    static readonly HttpClient client = Connect(followsRedirects: true), confidentialClient = Connect(followsRedirects: false);

    public HttpMethod Method { get; init; } = HttpMethod.Get;
    public string? Body { get; init; }
    public string BodyType { get; init; } = "application/json";
    public Dictionary<string, string> Headers { get; init; } = [];

    /// <summary>For everything, from the name look-up to the last byte of the answer. Zero is none.</summary>
    public TimeSpan TimeLimit { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Nobody but the server at this address may read or change it: it goes by https, or stays on this machine, and a
    /// redirect is an error status.
    /// </summary>
    public bool IsConfidential { get; init; }

    /// <summary>Answers in a later frame, also when there is nothing to ask.</summary>
    public async Task<WebResponse> Send(CancellationToken cancellation = default)
    {
        await Task.Yield();
        return await Task.Run(() => Ask(cancellation), CancellationToken.None);
    }

    async Task<WebResponse> Ask(CancellationToken cancellation)
    {
        if (!WebAddress.TryParse(Address, out var address)) return new(WebResult.NoConnection, $"'{Address}' is no web address.");
        if (IsConfidential && address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback)
            return new(WebResult.NoConnection, $"{address.Host} has to be asked by https.");
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        if (TimeLimit > TimeSpan.Zero) limit.CancelAfter(TimeLimit);
        HttpResponseMessage answer;
        try
        {
            using var message = new HttpRequestMessage(Method, address);
            if (Body != null) message.Content = new StringContent(Body, Encoding.UTF8, BodyType);
            foreach (var (name, value) in Headers) message.Headers.TryAddWithoutValidation(name, value);
            answer = await (IsConfidential ? confidentialClient : client).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token);
        }
        catch (Exception error)
        {
            return new(WebResult.NoConnection, error.Message) { IsTimedOut = IsLate() };
        }
        using (answer)
        {
            var status = (int)answer.StatusCode;
            try
            {
                await answer.Content.LoadIntoBufferAsync(LongestBody, limit.Token);
                return new(answer.IsSuccessStatusCode ? WebResult.Success : WebResult.HttpError,
                    answer.IsSuccessStatusCode ? "" : $"{status} {answer.ReasonPhrase}", status,
                    await answer.Content.ReadAsStringAsync(limit.Token))
                {
                    Headers = answer.Headers.Concat(answer.Content.Headers).ToDictionary(
                        header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase),
                };
            }
            catch (Exception error)
            {
                return new(WebResult.BadAnswer, error.Message, status) { IsTimedOut = IsLate() };
            }
        }

        bool IsLate() => limit.IsCancellationRequested && !cancellation.IsCancellationRequested;
    }

    static HttpClient Connect(bool followsRedirects) => new(new SocketsHttpHandler
    {
        AllowAutoRedirect = followsRedirects,
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
    })
    { Timeout = Timeout.InfiniteTimeSpan };
}
