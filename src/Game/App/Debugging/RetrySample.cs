/*
 * Offers debug actions that send requests through several retry helpers. Each action picks a host,
 * a path and a helper, and hands them to Send, which checks the host, runs Get through the helper
 * and logs the answer. Get throws when there is no connection, and that exception is what gives a
 * helper cause to try again. The two hosts are public properties, so the console lets them be
 * edited.
 */
using Dravik.Engine.Web;
using Dravik.Util.Logging;
using Dravik.Util.Web;

namespace Dravik.App.Debugging;

/// <summary>Shows in the log how requests are tried again. It asks nobody until the addresses are typed in.</summary>
public sealed class RetrySample : IRovudezDebugOption
{
    const int Retries = 5;

    /// <summary>A service that answers "/get", "/status/500" and "/delay/5".</summary>
    public string TestService { get; set; } = "";

    public string MissingHost { get; set; } = "";

    public Task SendSuccessfulRequest() =>
        Send("Sending request that will succeed", TestService, "/get", get => get.RetryOnException(Retries, n => 2 * n));

    /// <summary>
    /// Status 500 still counts as an answer in Get, so no exception reaches the helper and the
    /// status is logged like any other.
    /// </summary>
    public Task SendFailedRequest() =>
        Send("Sending request that will fail", TestService, "/status/500", get => get.RetryOnException(Retries, n => 2 * n));

    public Task SendDelayedRequest() =>
        Send("Sending request that will be late", TestService, "/delay/5", get => get.RetryOnException(Retries, n => 2 * n));

    public Task SendExceptionRequest() => SendToNowhere(get => get.RetryOnException(Retries, n => 0.1f * n, new EngineLogger()));

    public Task SendExceptionRequestWithHelperMethod() => SendToNowhere(get => get.RetryOnExceptionWithConstantDelay(Retries, 3));

    /// <summary>
    /// The retries depend on the host, not the path: if MissingHost answers at all, even with an
    /// error status, nothing is tried again.
    /// </summary>
    Task SendToNowhere(Func<Func<Task<WebResponse>>, Task<WebResponse>> retry) =>
        Send("Sending request to URI that doesn't exist", MissingHost, "/kljsalkfjfsalksfjlakfs", retry);

    static async Task Send(string announcement, string host, string path, Func<Func<Task<WebResponse>>, Task<WebResponse>> retry)
    {
        // A host that doesn't parse ends in a warning, not an exception, so the console still
        // reports the option as done.
        if (!WebAddress.TryParse(host, out _))
        {
            Log.Warn($"'{host}' is no web address.");
            return;
        }
        Log.Info(announcement);
        // The request is made inside the delegate, so each try sends a new one. An exception that
        // the helper lets through skips the log line below and reaches the caller.
        var response = await retry(() => Get(host.TrimEnd('/') + path));
        Log.Info($"{response.Status} {response.Body}");
    }

    /// <summary>An error status is an answer, and no reason to try again.</summary>
    static async Task<WebResponse> Get(string address)
    {
        var response = await new WebRequest(address).Send();
        return response.Result == WebResult.NoConnection ? throw new HttpRequestException(response.Error) : response;
    }
}
