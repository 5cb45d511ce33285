using Dravik.Engine.Assets;

namespace Dravik.App.Prewarm;

/// <summary>Where assets come from. On a desktop all of them are shipped with the program.</summary>
public class AddressablesService
{
    public virtual IEnumerable<string> Locate(string label) => Content.Names(label);

    public virtual Task<bool> IsAssetCachedAsync(string location) => Task.FromResult(true);

    /// <summary>Reads beside the frames. False when an asset can't be had, which is logged.</summary>
    public virtual Task<bool> Load(IReadOnlyList<string> locations, bool keep) =>
        Task.Run(() => locations.All(location => keep ? Content.Keep(location) : Content.Bytes(location) != null));
}
