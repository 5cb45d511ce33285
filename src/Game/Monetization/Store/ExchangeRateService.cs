/*
 * Asks a web address for the rate of one currency and turns the answer round into dollars per
 * unit. Every failure, from a refused request to an unreadable body, ends in the local Fail, which
 * logs a warning and gives 0. Callers therefore test for 0 and need no catch.
 */
using System.Text.Json;
using Dravik.Engine.Web;
using Dravik.Util.Logging;
using HttpStatusCode = System.Net.HttpStatusCode;

namespace Dravik.Monetization.Store;

/// <param name="FromUsdExchangeRate">Units of the local currency for one US dollar.</param>
public sealed record ExchangeRateData(float FromUsdExchangeRate = 0);

public sealed class ExchangeRateService(ILogger? logger = null)
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    readonly ILogger logger = logger ?? new NamedLoggerAdapter(nameof(ExchangeRateService));

    /// <summary>US dollars for one unit of the currency. 0, with a warning, if that can't be learnt.</summary>
    /// <param name="exchangeRateRequestUrl">"{0}" stands for the currency's code.</param>
    public async Task<float> GetToUsdExchangeRateAsync(string exchangeRateRequestUrl, string currencyCode)
    {
        logger.Info($"Fetching exchange rate {currencyCode}<->USD");
        try
        {
            // The code is escaped because it becomes part of the address. A request that outlasts
            // the limit comes back as an unsuccessful answer.
            var answer = await new WebRequest(exchangeRateRequestUrl.Replace("{0}", Uri.EscapeDataString(currencyCode))) { TimeLimit = patience }.Send();
            // HTTP errors go first, since they alone have a status worth naming in the log.
            if (answer.Result == WebResult.HttpError) return Fail($"HTTP Response Code: {(HttpStatusCode)answer.Status}.");
            if (!answer.Success) return Fail($"{(answer.IsTimedOut ? "Timeout" : "HttpRequest")}Exception while trying to get the Exchange Rate.");
            if (answer.Status == (int)HttpStatusCode.NoContent) return Fail("Response Content was null!");
            // A body holding only the JSON word null also counts as empty, since it deserializes
            // to null.
            if (string.IsNullOrWhiteSpace(answer.Body) || JsonSerializer.Deserialize<ExchangeRateData>(answer.Body) is not { } data)
                return Fail("The server response was empty.");

            // The server names units per dollar: 4 becomes 0.25. If the field is missing it is 0,
            // and the float division gives infinity instead of throwing, which the next check
            // turns down.
            var rate = 1 / data.FromUsdExchangeRate;
            if (!float.IsFinite(rate) || rate <= 0) return Fail("The server named no rate.");
            logger.Info(FormattableString.Invariant($"Exchange rate for {currencyCode}->USD: {rate}"));
            return rate;
        }
        catch (Exception error)
        {
            // Nothing is thrown on to the caller; only the wording tells a malformed body from
            // other errors.
            return Fail($"{(error is JsonException ? "JsonReader" : "Unhandled ")}Exception while trying to get the Exchange Rate.");
        }

        float Fail(string reason)
        {
            LogExchangeRateServiceWarning(currencyCode, reason);
            return 0;
        }
    }

    public void LogExchangeRateServiceWarning(string currencyCode, string additionalMessage) =>
        logger.Warn($"{additionalMessage} Failed fetching the exchange rate for {currencyCode}->USD!");
}
