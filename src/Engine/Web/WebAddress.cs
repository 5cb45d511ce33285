using System.Diagnostics.CodeAnalysis;
using Dravik.Engine.Hosts;
using Dravik.Engine.Logging;

namespace Dravik.Engine.Web;

/// <summary>Addresses of the web, and of nothing else: a file or a command is none.</summary>
public static class WebAddress
{
    public static bool TryParse(string? text, [NotNullWhen(true)] out Uri? address) =>
        Uri.TryCreate(text, UriKind.Absolute, out address)
        && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps);

    /// <summary>Shows a page in the player's browser.</summary>
    public static bool Open(string? text)
    {
        if (!TryParse(text, out var address))
        {
            Log.Warn($"'{text}' is no web address.");
            return false;
        }
        Host.Current.OpenAddress(address);
        return true;
    }
}
