/*
 * Adds the chest systems to the app by way of the feature list in its start options.
 */
using Dravik.App.Features;
using Dravik.Engine.Scene;
using Dravik.Meta.Chests;

namespace Dravik.Composition;

/// <summary>Plugs the skin chests into a game that is shipped without them.</summary>
public sealed class SkinChests : IFeature
{
    /// <summary>
    /// Returns a changed copy with this feature last; the options passed in stay as they were.
    /// </summary>
    public static StartOptions Install(StartOptions options) =>
        options with { Features = new([.. options.Features.GetFeatures(), new SkinChests()], options.Features.GetGames()) };

    /// <summary>
    /// The systems go into the view barrier, not into the list passed in.
    /// </summary>
    public void AddSystems(Contexts contexts, Feature appSystems) => contexts.app.appSystemsViewBarrier.Value.Add(new ChestsFeature(contexts));

    public Task? Load(Contexts contexts) => null;

    public IFeatureSettingsView? InstantiateSettingsSection(Transform parent) => null;

    public void OnDestroySettingsSection() { }
}
