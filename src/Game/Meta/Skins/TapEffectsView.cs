/*
 * Plays an effect in front of the camera at each reported press, with instances taken from a queue
 * ordered by last use. Link subscribes to skin and press events and picks the blueprint of the
 * selected tap skin; when that blueprint changes, the queue is emptied, so old and new effects
 * don't mix. A press takes an instance from GetNext, places and turns it, and only then starts it
 * in the colour GetColor finds for that spot.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Views;

namespace Dravik.Meta.Skins;

/// <summary>Shows the chosen tap skin's effect before the camera, and uses its instances again and again.</summary>
public sealed class TapEffectsView : EngineView, IAnySkinSelectedListener, IAnyTapScreenPositionListener
{
    /// <summary>From so many on the oldest starts anew, even while it plays.</summary>
    public int MaxBufferSize = 10;

    public float EffectDistance = 5;

    readonly Queue<TapEffect> effects = [];
    Blueprint? asset;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnySkinSelectedListener(this);
        entity.AddAnyTapScreenPositionListener(this);
        UpdateEffect();
    }

    public override void OnDestroyed(GameEntity entity)
    {
        // Effects moved below the camera would outlast this view's own object, so they are
        // destroyed one by one.
        Clear();
        base.OnDestroyed(entity);
    }

    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method)
    {
        if (type == SkinType.Tap) UpdateEffect();
    }

    public void OnAnyTapScreenPosition(GameEntity entity, Vector2 value)
    {
        if (asset == null || !Contexts.game.hasCamera) return;
        var camera = Contexts.game.camera.Value;
        var effect = GetNext(asset, camera);
        effect.Transform.Position = camera.ScreenPointToRay(value).At(EffectDistance);
        effect.Transform.Rotation = camera.Transform.Rotation;
        effect.StartPlaying(GetColor(value, camera.Transform.Rotation));
    }

    void UpdateEffect()
    {
        var chosen = TapSkinService.GetSelectedTapSkinData(Contexts)?.Effect;
        if (chosen == asset) return;
        Clear();
        asset = chosen;
    }

    void Clear()
    {
        foreach (var effect in effects) effect.SceneObject.Destroy();
        effects.Clear();
    }

    TapEffect GetNext(Blueprint asset, Camera camera)
    {
        // Some went with an old camera.
        while (effects.TryPeek(out var gone) && !gone.IsAlive) effects.Dequeue();
        // The head was used longest ago. An empty queue makes a new instance, and so does a
        // playing head while there is room; with 10 queued and the head still playing, the next
        // press restarts the head.
        if (!effects.TryPeek(out var effect) || effect.IsPlaying && effects.Count < MaxBufferSize)
        {
            effect = asset.Instantiate<TapEffect>(Transform);
            if (effect.ParentToCamera) effect.Transform.SetParent(camera.Transform);
        }
        else effects.Dequeue();
        effects.Enqueue(effect);
        return effect;
    }

    /// <summary>As a block would have it there; black or white before blocks that keep their own colours.</summary>
    Color GetColor(Vector2 point, Quaternion rotation)
    {
        var models = DravikUtil.GetBlockModels(Contexts);
        var level = DravikUtil.GetLevelColorIndex(Contexts);
        // The press becomes a fraction of the screen: (540, 960) on 1080 by 1920 gives (0.5, 0.5).
        if (models.GetColor(BlockType.Fwd1X1, new(point / Screen.Size, 0), rotation, level) is { } color) return color.WithAlpha(1);
        // Black needs all three channels above 0.5, so (0.9, 0.9, 0.4) gives white, as does a
        // missing colour set.
        return models.ColorSets.GetAtIndexWrapped(level)?.BackgroundColor is { R: > 0.5f, G: > 0.5f, B: > 0.5f } ? Color.Black : Color.White;
    }
}

static class TapEffectsLayout
{
    [Blueprint("TapEffectsView")]
    static SceneObject Effects() => new SceneObject("TapEffectsView").Add<TapEffectsView>().SceneObject;
}
