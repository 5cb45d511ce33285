using System.Globalization;
using Dravik.Engine.Web;

namespace Dravik.Util.Web;

/// <summary>Where the player is: by a look-up on the net, else as last looked up, else as the machine is set.</summary>
public sealed class LocaleService(string? lookupAddress = null, IWebSender? sender = null)
{
    static readonly PerRun<LocaleService> instance = new(() => new());

    const string RegionKey = "Rovudez.Locale.Region";
    const string SubRegionKey = "Rovudez.Locale.SubRegion";

    public static LocaleService Instance { get => instance.Value; set => instance.Value = value; }

    /// <summary>An upper-case country code, or empty.</summary>
    public string Region { get; private set; } = "";
    public string SubRegion { get; private set; } = "";

    /// <summary>Holds the start up for three seconds at most and never fails.</summary>
    public async Task Load()
    {
        if (!string.IsNullOrWhiteSpace(lookupAddress))
        {
            var answer = await (sender ?? EngineWebSender.Instance).Send(new(lookupAddress) { TimeLimit = TimeSpan.FromSeconds(3) });
            if (answer.Success && Code(answer, "x-client-region") is { } region)
            {
                (Region, SubRegion) = (region, Code(answer, "x-client-sub-region") ?? region);
                PlayerPrefs.SetString(RegionKey, Region);
                PlayerPrefs.SetString(SubRegionKey, SubRegion);
                PlayerPrefs.Save();
                return;
            }
            Log.Debug($"No region was looked up: {answer.Error}");
        }
        ReadLocaleFromDevice();
    }

    /// <summary>Takes what was last looked up, else the machine's country, and stores nothing.</summary>
    public void ReadLocaleFromDevice()
    {
        var known = PlayerPrefs.HasKey(RegionKey);
        Region = known ? PlayerPrefs.GetString(RegionKey) : DeviceCountry;
        SubRegion = known ? PlayerPrefs.GetString(SubRegionKey) : Region;
    }

    static string? Code(WebResponse answer, string header) =>
        answer.Headers.GetValueOrDefault(header)?.Trim() is { Length: >= 2 and <= 6 } code && code.All(char.IsAsciiLetterOrDigit)
            ? code.ToUpperInvariant()
            : null;

    static string DeviceCountry =>
        CultureInfo.CurrentCulture.Equals(CultureInfo.InvariantCulture) ? "" : RegionInfo.CurrentRegion.TwoLetterISORegionName;
}
