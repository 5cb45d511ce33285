using Dravik.App.Audio;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Levels.Objects;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Ui.Modals;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Chests;

/// <summary>A key in the place of a block. A tap takes both.</summary>
public sealed class ChestGameKeyBlockView : LevelObjectView
{
    const float GrowDuration = 0.3f;
    static readonly AudioClip chime = new("ChestKey");

    public Transform Model;
    public ParticleEmitter Particles;

    bool isAnnounced;

    public override void Update()
    {
        base.Update();
        if (IsClosed || HasLeftItsCell || LinkedEntity == null) return;
        FollowItsBlock();
        if (isAnnounced || ModalService.HasAnyModalUi) return;
        isAnnounced = true;
        TreasureBlocks.Announce(Model, Particles);
    }

    /// <summary>The block is hidden at once, so the key must not leave a gap.</summary>
    protected override void Enter()
    {
        (Transform.LocalPosition, Transform.LocalScale) = (PositionInternal, ScaleInternal);
        Model.PunchScale(new(0.25f), GrowDuration, vibrato: 0);
    }

    /// <summary>With a full set the key would be lost, so it stays until the chests have made room.</summary>
    protected override void OnTapped()
    {
        if (ChestGameService.IsSetFull)
        {
            Wiggle();
            ChestGameService.HurryPopup();
            return;
        }
        var key = LinkedEntity;
        key.isDravikCollected = key.isChestGameKeyClaimed = true;
        key.TakeCoveredBlock();
        Contexts.audio.CreateGameAudio(chime);
        Tweens.After(Vanish().Duration, () =>
        {
            if (IsClosed) return;
            key.isChestGameKey = false;
            key.AddChestGameKeyCollectedEvent(Transform.Position);
        }).Target(this);
    }

    /// <summary>A shuffle moves the block that it stands for.</summary>
    void FollowItsBlock()
    {
        if (LinkedEntity.coveredBlock.Value is not { isEnabled: true, isMovedOut: false } block || (Vector3)block.orientation.Position == PositionRaw) return;
        LinkedEntity.ReplacePosition3(block.orientation.Position);
        Shift();
    }
}

static class ChestGameKeyBlockLayout
{
    const string KeyOutline = "M0,-6 L46,-6 L68,-26 L92,0 L68,26 L46,6 L30,6 L30,19 L21,19 L21,6 L14,6 L14,23 L4,23 L4,6 L0,6 Z M58,0 L68,10 L78,0 L68,-10 Z";

    static readonly Mesh keys = TreasureBlocks.OnEachFace("Keys", Meshes.Extrude(KeyOutline, 0.74f, 0.12f, 0.02f),
        Matrix4x4.CreateRotationZ(MathF.PI / 4) * Matrix4x4.CreateRotationX(MathF.PI / 2), 0.45f);

    /// <summary>A casket of dark enamel with gilded edges, and a key on each face.</summary>
    [Blueprint(ChestGameService.KeyBlock)]
    static SceneObject KeyBlock()
    {
        var view = new SceneObject("ChestGameKeyBlock").Add<ChestGameKeyBlockView>();
        view.Collider = view.SceneObject.Add<BoxCollider>();
        view.Model = new SceneObject("Model", view.Transform).Transform;
        view.Model.AddPiece(Meshes.RoundedBox(new(0.88f), 0.06f), Color.Hex("#0E8F86"));
        view.Model.AddPiece(TreasureBlocks.Edges, Palette.Yellow, finish: Finishes.Metal);
        view.Model.AddPiece(keys, TreasureBlocks.PaleGold, finish: Finishes.Metal);
        view.Particles = TreasureBlocks.AddSparkles(view.Model);
        return view.SceneObject;
    }
}
