/*
 * This block view shows the emoji of its entity and follows changes to it. UpdateBlocks puts the
 * emoji on the model at once, while a change reported by the listener plays a pinch and swaps the
 * picture on the way. Emoji takes the new value when the change starts, so a repeated report
 * doesn't animate again. When the block moves out, the view publishes its position for the slot
 * that catches the emoji.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Modes.Match.Blocks;

/// <summary>A block with an emoji on every side. It looks the same in every skin.</summary>
public sealed class MatchModeEmojiBlockView : BlockView, IMatchModeEmojiBlockListener
{
    const float Stagger = 0.1f;

    static readonly BlockModelContainer models = new() { Models = [new("Emoji", BlockType.Fwd1X1, EmojiCube.Model)] };

    EmojiCube cube;
    ParticleEmitter? burst;
    Tween? change;

    /// <summary>The one that it shows, or is changing to.</summary>
    public uint Emoji { get; private set; }

    protected override BlockModelContainer OwnModels => models;

    static MatchModeConfig Match => MatchModeService.Config;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddMatchModeEmojiBlockListener(this);
    }

    public override void Unlink()
    {
        // A change that is still running would otherwise go on to swap pictures on a view that has
        // been unlinked.
        change?.Kill();
        LinkedEntity?.RemoveMatchModeEmojiBlockListener(this);
        base.Unlink();
    }

    public override void UpdateBlocks()
    {
        // Killed and not completed, because the picture is set afresh from the entity below.
        change?.Kill();
        base.UpdateBlocks();
        ChangeColor(Match.EmojiBlockColor);
        cube = Visuals.InstantiatedModel!.Get<EmojiCube>()!;
        cube.StandUp(RotationInternal);
        cube.Show(MatchModeService.GetEmojiSpriteFrom(Emoji = LinkedEntity.matchModeEmojiBlock.EmojiIndex));
    }

    public void OnMatchModeEmojiBlock(GameEntity entity, uint emojiIndex)
    {
        if (emojiIndex != Emoji) AnimateEmojiSwitch(emojiIndex);
    }

    /// <summary>Those of one booster change one after the other.</summary>
    public void AnimateEmojiSwitch(uint emoji)
    {
        // Completing brings the block to its resting scale and place, from which the new change
        // starts. Killing it could leave the block pinched.
        change?.Complete();
        Emoji = emoji;
        var (body, pinch, jiggle) = (cube.Transform, 1 + Match.BlockAnimPinchSizeOffset, Match.BlockAnimJiggleOffset);
        // The wait is a random whole multiple of Stagger: a draw of 3 waits 0.3 seconds. With a
        // pinch offset of 0.2, pinch is 1.2, so the body shrinks to (0.6, 0.6, 1.2) and moves 0.3
        // along Z. The picture is swapped after the return, just before the jiggle.
        change = Tweens.Sequence().Target(cube)
            .AppendInterval(RandomService.View.Int(Match.BlockCountAffectedByBooster) * Stagger)
            .Append(body.ScaleTo(new Vector3(0.5f, 0.5f, 1) * pinch, Match.BlockAnimPinchDuration).Ease(Match.BlockAnimPinchEase))
            .Join(body.LocalMoveTo(new(0, 0, pinch / 4), Match.BlockAnimPinchDuration).Ease(Match.BlockAnimPinchEase))
            .Append(body.ScaleTo(1, Match.BlockAnimReturnDuration).Ease(Match.BlockAnimJiggleReturn))
            .Join(body.LocalMoveTo(default, Match.BlockAnimReturnDuration).Ease(Match.BlockAnimJiggleReturn))
            .AppendCallback(() => Swap(MatchModeService.GetEmojiSpriteFrom(emoji)))
            .Append(body.PunchScale(new(jiggle, jiggle, 0), Match.BlockAnimJiggleDuration, Match.BlockAnimJiggleVibrato, Match.BlockAnimJiggleElasticity));
    }

    /// <summary>The emoji of a block that leaves goes on to its slot from where it vanishes.</summary>
    public override void OnMove(GameEntity entity, Vector3 throughPoint)
    {
        base.OnMove(entity, throughPoint);
        if (!entity.isMovedOut) return;
        // The first report makes sure that a position is there, and the second replaces it when
        // the faces have shrunk away, as the block may have moved on meanwhile. The slot waits for
        // the same fade time before it reads the position.
        Report();
        cube.Vanish(Match.BlockEmojiFadeAnimationTime).OnComplete(Report);

        void Report() => Contexts.game.ReplaceMatchModeMovedOutEmojiPosition(Transform.Position);
    }

    void Swap(Picture emoji)
    {
        cube.Show(emoji);
        // The emitter is made at the first swap and used again for later ones. It doesn't play at
        // start, so the picture can be set before each burst.
        if (burst == null)
        {
            burst = new SceneObject("Burst", Transform).Add<ParticleEmitter>();
            burst.PlaysAtStart = false;
            burst.Burst = 14;
            burst.Spread = 180;
            burst.Speed = new(2.5f, 4.5f);
            burst.Drag = 0.9f;
            (burst.Size, burst.Life) = (new(0.25f, 0.45f), new(0.5f, 0.8f));
        }
        burst.Picture = emoji;
        burst.Play();
    }

    [Blueprint("EmojiBlockView")]
    static SceneObject Layout() => Layout<MatchModeEmojiBlockView>("EmojiBlockView");
}
