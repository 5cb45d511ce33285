/*
 * Follows one game entity and plays its component events as tweens on the scene object. Link
 * subscribes the view, places it at once and has UpdateBlocks build the model through Visuals;
 * Unlink takes the same listeners off again. In between, each handler kills or completes the tween
 * that it replaces, so the tween fields hold what runs now, sorted by kind. Link must come before
 * any handler, because they read LinkedEntity.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>Turns what happens to a block into motion.</summary>
public partial class BlockView : BlockBaseView, IMoveListener, IInvalidMoveListener, IBumpListener, IBlockPressedListener,
    IBlockPressedRemovedListener, IAnySkinSelectedListener, IBlockTypeListener, IRotateBlockTriggeredListener,
    ILockedBlockUnlockListener, IForcedColorListener, IExplosionForceListener, IGlideListener, IBlockOverlayListener
{
    /// <summary>
    /// ShrinkDuration also times the end of a blast: of its 2 seconds the shrinking takes the last
    /// 0.2, from 1.8 on.
    /// </summary>
    const float ShrinkDuration = 0.2f, ReturnPause = 0.1f;
    const float ShakeDuration = 0.25f, ShakeStrength = 0.05f;
    const float TurnDuration = 0.5f;
    const float PressedScale = 0.92f;

    /// <summary>
    /// Leaves out blocks that have a Bump already, so a block in the middle of one is no candidate
    /// for another.
    /// </summary>
    static readonly Matcher<GameEntity> bumpMatcher = BlockService.BlockMatcher.NoneOf(GameMatcher.Bump);

    /// <summary>
    /// Has a transform of its own below the view's. Pressing scales that one, and KillMoveAnimation
    /// sets it back to zero without shifting the block.
    /// </summary>
    public BlockVisuals Visuals;

    /// <summary>Seconds of a slide for each cell.</summary>
    public float MoveSpeedDuration = 0.12f;
    public float MoveOutDuration = 1.6f, MoveOutDistance = 30;
    public Func<float, float> MoveEase = SpeedUp, MoveOutEase = SpeedUp;
    public float BumpDuration = 0.2f, BumpStrength = 0.15f;

    /// <summary>Seconds until a bump is passed on; below 0 at once.</summary>
    public float BumpOffset = -1;

    /// <summary>
    /// What SetupColliders made, kept so that it can be replaced or disabled later.
    /// </summary>
    readonly List<BoxCollider> colliders = [];
    Group<GameEntity> bumpCandidates, movingBlocks;
    /// <summary>
    /// Kept apart because they may overlap: a block can be pressed or turned while it slides.
    /// </summary>
    Tween? movement, unlocking, turn, press, trail;
    SceneObject? overlay;

    /// <summary>For a block that no skin dresses.</summary>
    protected virtual BlockModelContainer? OwnModels => null;

    /// <summary>
    /// Turning, pressing and the trail don't count as moving. A tween that has ended is no longer
    /// active, so the fields needn't be set to null.
    /// </summary>
    bool IsMoving => movement is { IsActive: true } || unlocking is { IsActive: true } || glide is { IsActive: true };

    /// <summary>
    /// base.Link goes first, since the colliders and the model are made from LinkedEntity. A
    /// listener that is added here needs its counterpart in Unlink.
    /// </summary>
    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddMoveListener(this);
        entity.AddInvalidMoveListener(this);
        entity.AddBumpListener(this);
        entity.AddBlockPressedListener(this);
        entity.AddBlockPressedRemovedListener(this);
        entity.AddBlockTypeListener(this);
        entity.AddAnySkinSelectedListener(this);
        entity.AddRotateBlockTriggeredListener(this);
        entity.AddLockedBlockUnlockListener(this);
        entity.AddForcedColorListener(this);
        entity.AddExplosionForceListener(this);
        entity.AddGlideListener(this);
        entity.AddBlockOverlayListener(this);
        // Only what stands before the first underscore is kept, so a view that is linked again
        // swaps its suffix: "BlockView_A" becomes "BlockView_B", not "BlockView_A_B".
        name = $"{name.Split('_')[0]}_{entity.blockType.Value}";
        SetupColliders();
        Transform.LocalPosition = PositionInternal;
        Transform.LocalRotation = RotationInternal;
        bumpCandidates = contexts.game.GetGroup(bumpMatcher);
        movingBlocks = contexts.game.GetGroup(GameMatcher.Move);
        UpdateBlocks();
        // An overlay or a fade that the entity had before it was linked is started by hand here.
        if (entity.hasBlockOverlay) OnBlockOverlay(entity, entity.blockOverlay.Value);
        if (entity.isFadingIn) OnFadingIn(entity);
        else Shift();
        // Comes last, when the model, colliders and overlay of the hidden block are already set
        // up.
        if (entity.isCovered) SceneObject.SetActive(false);
    }

    /// <summary>
    /// The slide is completed while the entity is still linked, so whatever its end does can still
    /// reach it. Without an entity there are no listeners to remove.
    /// </summary>
    public override void Unlink()
    {
        movement?.Complete();
        if (LinkedEntity is { } entity)
        {
            entity.RemoveMoveListener(this);
            entity.RemoveInvalidMoveListener(this);
            entity.RemoveBumpListener(this);
            entity.RemoveBlockPressedListener(this);
            entity.RemoveBlockPressedRemovedListener(this);
            entity.RemoveBlockTypeListener(this);
            entity.RemoveAnySkinSelectedListener(this);
            entity.RemoveRotateBlockTriggeredListener(this);
            entity.RemoveLockedBlockUnlockListener(this);
            entity.RemoveForcedColorListener(this);
            entity.RemoveExplosionForceListener(this);
            entity.RemoveGlideListener(this);
            entity.RemoveBlockOverlayListener(this);
        }
        base.Unlink();
    }

    /// <summary>An opened keyhole is gone from the level at once, and shrinks away after that.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        // The check below asks only whether an unlocking was ever started, so one that has
        // finished counts too. In that case the base isn't called, and the scene object is
        // destroyed when the shrinking ends.
        if (entity.hasOrientation) movement?.Complete();
        if (unlocking != null && entity.isMovedOut) Transform.ScaleTo(0, ShrinkDuration).Ease(Ease.InBack).OnComplete(SceneObject.Destroy);
        else base.OnDestroyed(entity);
    }

    /// <summary>A slide would end in a place of the old layer.</summary>
    public override void OnEndlessLayer(GameEntity entity, int value)
    {
        // A block on its way out keeps its animation and takes no new layer.
        if (entity.isMovedOut) return;
        movement?.Complete();
        base.OnEndlessLayer(entity, value);
    }

    /// <summary>
    /// Overlays are told apart by name. The instance therefore takes the blueprint's name, and the
    /// same blueprint coming again changes nothing, while another one replaces it. The blueprint
    /// must carry an IBlockOverlay.
    /// </summary>
    public void OnBlockOverlay(GameEntity entity, Blueprint value)
    {
        if (entity.isMovedOut || overlay?.Name == value.Name) return;
        overlay?.Destroy();
        overlay = value.Instantiate(Transform);
        overlay.Name = value.Name;
        overlay.Get<IBlockOverlay>()!.Initialize(this, Contexts);
    }

    public void ChangeColor(Color color) => Visuals.Paint(color);

    /// <summary>Back to the colour that was forced on it, or else to the skin's.</summary>
    public void ResetColor()
    {
        if (LinkedEntity.hasForcedColor) ChangeColor(LinkedEntity.forcedColor.Value);
        else Visuals.ResetPaint();
    }

    public void OnBlockType(GameEntity entity, BlockType value) => UpdateBlocks();

    /// <summary>
    /// A new trail rebuilds the whole model too, because UpdateModel takes the trail's asset
    /// together with the body.
    /// </summary>
    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method)
    {
        if (type is SkinType.Blocks or SkinType.Trails) UpdateBlocks();
    }

    public void OnForcedColor(GameEntity entity, Color value) => ChangeColor(value);

    /// <summary>The block gives way under the finger.</summary>
    public void OnBlockPressed(GameEntity entity)
    {
        // Press and release share one tween, so a quick release goes on from the scale reached so
        // far, and the two never pull against each other.
        press?.Kill();
        press = Visuals.Transform.ScaleTo(PressedScale, 0.05f);
    }

    public void OnBlockPressedRemoved(GameEntity entity)
    {
        press?.Kill();
        press = Visuals.Transform.ScaleTo(1, 0.2f).Ease(Ease.OutBack);
    }

    public void OnRotateBlockTriggered(GameEntity entity)
    {
        // Triggered again in mid-turn, the block goes on from its present rotation to the new
        // target.
        turn?.Kill();
        // In the world's frame: a block that leaves meanwhile hangs under the camera.
        turn = Tweens.To(() => Transform.Rotation, rotation => Transform.Rotation = rotation, RotationInternal, TurnDuration).Ease(Ease.OutBack).Target(this);
    }

    /// <summary>
    /// Builds the model anew from the entity's state. The view's own models come first, then the
    /// skin's, then the plain ones, so a missing skin is logged but the block still gets a body.
    /// After the level has ended the model stays as it is.
    /// </summary>
    public virtual void UpdateBlocks()
    {
        if (Contexts.game.isLevelComplete || Contexts.game.isLevelFailed) return;
        // The slide has to end before UpdateModel destroys the parts that it moves.
        movement?.Complete();
        var block = LinkedEntity;
        var skin = DravikUtil.GetSelectedBlockSkinData(Contexts);
        if (skin == null) Log.Error("Unable to load Model.. no skin assigned");
        // The endless layer shifts the colour: level index 3 on layer 2 asks for 5. A model index
        // of -1 stands for none given.
        Visuals.UpdateModel(
            OwnModels ?? skin?.BlockModels ?? PlainBlocks.Models,
            block.blockType.Value,
            PlaceInLevel(),
            RotationInternal,
            DravikUtil.GetLevelColorIndex(Contexts) + (block.hasEndlessLayer ? block.endlessLayer.Value : 0),
            block.hasModelIndex ? block.modelIndex.Value : -1,
            DravikUtil.GetSelectedTrailSkinData(Contexts)?.TrailAsset ?? PlainBlocks.Trail);
        // UpdateModel has just gone back to the skin's colour, so the forced one is put on again.
        if (block.hasForcedColor) ChangeColor(block.forcedColor.Value);
    }

    /// <summary>
    /// Sprites take half of the time: with a duration of 0.6 they are there 0.3 after the delay.
    /// </summary>
    protected override void OnFadeInAnimation(float duration, float delay)
    {
        if (Visuals.HasSprites) Visuals.FadeInSprites(duration / 2).Delay(delay);
    }

    /// <summary>From 0 to 1 on each axis. It stays the same while the level empties.</summary>
    Vector3 PlaceInLevel() => Contexts.game.hasLevelDimensions
        ? VectorExtensions.InverseLerp(Contexts.game.levelDimensions.Min, Contexts.game.levelDimensions.Max, PositionRaw)
        : default;

    /// <summary>One for each cell.</summary>
    public void SetupColliders()
    {
        // May be called again when the volume changes: the old colliders go first, or the block
        // could still be hit in cells that it has left.
        foreach (var old in colliders) old.Destroy();
        colliders.Clear();
        foreach (var cell in LinkedEntity.blockVolume.Values)
        {
            var collider = SceneObject.Add<BoxCollider>();
            collider.Center = cell;
            colliders.Add(collider);
        }
    }

    void DisableColliders()
    {
        // They stay in the list, so a later SetupColliders still destroys them.
        foreach (var collider in colliders) collider.Enabled = false;
    }
}
