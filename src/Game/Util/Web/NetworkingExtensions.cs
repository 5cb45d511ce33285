using Dravik.Util.Logging;

namespace Dravik.Util.Web;

/// <summary>The last of the errors with which a retry gives up.</summary>
public sealed class RetryException(string message, Exception? inner = null) : Exception(message, inner);

public static class NetworkingExtensions
{
    static readonly NamedLoggerAdapter logger = new(nameof(NetworkingExtensions));

    /// <summary>
    /// Tries until it works, and at most so many times again. A delay also comes before the first try, number 0.
    /// In the end it fails with the errors of all tries.
    /// </summary>
    public static async Task<TResult> RetryOnException<TResult>(
        this Func<Task<TResult>> func, int maxRetries, Func<int, float>? calculateNextRetryTimeInSeconds = null, ILogger? customLogger = null)
    {
        maxRetries = Math.Max(0, maxRetries);
        List<Exception> errors = [];
        for (var attempt = 0; attempt <= maxRetries; attempt++)
        {
            if (calculateNextRetryTimeInSeconds != null) await UnscaledEngineTimer.Await(TimeSpan.FromSeconds(calculateNextRetryTimeInSeconds(attempt)));
            try
            {
                return await func();
            }
            catch (Exception error)
            {
                LogWarning(
                    $"Exception of type {error.GetType().Name} caught while running the method. "
                    + $"Current try: {attempt}. Will retry until: {maxRetries}", customLogger);
                errors.Add(error);
            }
        }
        throw new AggregateException([.. errors, new RetryException($"Error after {errors.Count} tries.")]);
    }

    public static Task<TResult> RetryOnExceptionWithConstantDelay<TResult>(
        this Func<Task<TResult>> func, int maxRetries, float waitingInSecondsBetweenRetries) =>
        func.RetryOnException(maxRetries, _ => waitingInSecondsBetweenRetries, new EngineLogger());

    public static void LogWarning(string message, ILogger? customLogger = null) => (customLogger ?? logger).Warn(message);
}
