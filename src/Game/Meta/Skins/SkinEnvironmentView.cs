/*
 * Keeps one scene object under this view: the override's blueprint while one is set, else the
 * camera environment of the selected block skin. Linking subscribes to the three events that can
 * change the answer and builds the first environment, and each event leads back to
 * UpdateEnvironment. The id in madeFor tells whose environment stands there, so a selection event
 * that leaves the block skin as it was rebuilds nothing.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle;
using Dravik.Ui.Views;

namespace Dravik.Meta.Skins;

/// <summary>What stands around the blocks: the block skin brings it, or a special level something else.</summary>
public sealed class SkinEnvironmentView : EngineView, IAnySkinSelectedListener, IAnySkinEnvironmentOverrideListener, IAnySkinEnvironmentOverrideRemovedListener
{
    /// <summary>The skin that it was made for; none for a level's own.</summary>
    string? madeFor;
    SceneObject? environment;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnySkinSelectedListener(this);
        entity.AddAnySkinEnvironmentOverrideListener(this);
        entity.AddAnySkinEnvironmentOverrideRemovedListener(this);
        UpdateEnvironment();
    }

    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method) => UpdateEnvironment();
    public void OnAnySkinEnvironmentOverride(GameEntity entity, Blueprint? value) => UpdateEnvironment();
    public void OnAnySkinEnvironmentOverrideRemoved(GameEntity entity) => UpdateEnvironment();

    void UpdateEnvironment()
    {
        // An override wins over the skin and stores null in madeFor, so once it is removed the
        // skin's id differs from madeFor and the skin's environment is built again.
        if (Contexts.game.hasSkinEnvironmentOverride) Apply(null, Contexts.game.skinEnvironmentOverride.Value, fog: false);
        else if (DravikUtil.GetSelectedBlockSkinData(Contexts) is { } skin && skin.Id != madeFor)
            Apply(skin.Id, skin.BlockModels.CameraEnvironment, !skin.BlockModels.DisableFog);
    }

    void Apply(string? skin, Blueprint? asset, bool fog)
    {
        environment?.Destroy();
        environment = asset?.Instantiate(Transform);
        madeFor = skin;
        SceneLighting.Fog = fog;
    }
}

static class SkinEnvironmentLayout
{
    [Blueprint("SkinEnvironment")]
    static SceneObject Environment() => new SceneObject("SkinEnvironment").Add<SkinEnvironmentView>().SceneObject;
}
