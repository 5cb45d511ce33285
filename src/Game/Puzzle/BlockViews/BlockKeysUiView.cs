/*
 * Shows the number of held keys and animates each key block that leaves the grid towards the
 * counter. Two events drive it: a block moving out starts a flight, and a changed key count
 * updates the visibility and, for a loss or resumed keys, the label. A gain reaches the label only
 * when its flight lands, so lastValue can run ahead of the text.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Puzzle.BlockViews;

/// <summary>
/// How many keys the player holds. Each collected key flies here and counts when it lands. Levels without locks don't
/// show it.
/// </summary>
public sealed class BlockKeysUiView : Component, IAnyMovedOutListener, IAnyBlockKeyCountListener
{
    const float FadeDuration = 0.25f;

    public CanvasGroup CanvasGroup;
    public UiImage Icon;
    public UiLabel CountLabel;

    /// <summary>
    /// Tags the flights, so that they can be completed or killed together without touching the
    /// punch or the fade.
    /// </summary>
    readonly object flights = new();
    ObjectPool<UiImage> flyingKeys;
    GameEntity listener;
    Tween? punch, fade;
    /// <summary>
    /// The count last reported, not the one on the label. With 2 keys held, a third makes this 3 at
    /// once, while the label reads 2 until the landing.
    /// </summary>
    int lastValue;

    static GameContext Game => Contexts.sharedInstance.game;

    public void OnAnyMovedOut(GameEntity entity)
    {
        if (!entity.IsKeyBlock() || !entity.hasView || !Game.hasCamera) return;
        // The depth is dropped, because the key flies in the flat space of the interface.
        var from = Game.camera.Value.WorldToScreenPoint(entity.view.Value.sceneObject.Transform.Position) with { Z = 0 };
        var key = flyingKeys.Get();
        key.Transform.Position = from;
        key.Transform.LocalScale = new(1.8f);
        Tweens.Sequence().Id(flights)
            .Append(key.Transform.MoveTo(Icon.Transform.Position, 0.5f).Ease(Ease.InQuart))
            .Join(key.Transform.ScaleTo(1, 0.5f))
            .OnComplete(() =>
            {
                flyingKeys.Push(key);
                UpdateCount(animate: true);
            });
    }

    /// <summary>A key more shows when it lands, a key less at once, and so do those of a half-played level.</summary>
    public void OnAnyBlockKeyCount(GameEntity entity, int value)
    {
        if (value < lastValue || Game.hasResumedKeys)
        {
            // Keys in the air land first, or their landing would punch the counter again later.
            Tweens.Complete(flights);
            UpdateCount(animate: Game.GetGroup(GameMatcher.StartLevel).Count == 0 && !Game.hasResumedKeys);
        }
        lastValue = value;
        UpdateVisible(FadeDuration);
    }

    protected override void OnCreated()
    {
        flyingKeys = new(
            () => new Box(SceneObject, Surface.Card).Picture("Key", Icon.Rect.Size.X).At(0.5f, 0.5f),
            (key, isFlying) => key.SceneObject.SetActive(isFlying));
        listener = Game.CreateListenerEntity(this);
        listener.AddAnyMovedOutListener(this);
        listener.AddAnyBlockKeyCountListener(this);
        lastValue = BlockService.GetKeyCount(Contexts.sharedInstance);
        UpdateCount(animate: false);
        UpdateVisible(0);
    }

    protected override void OnDestroyed()
    {
        listener.DestroyListenerEntity(this);
        Tweens.Kill(flights);
    }

    void UpdateCount(bool animate)
    {
        CountLabel.Text = BlockService.GetKeyCount(Contexts.sharedInstance).ToText();
        if (!animate) return;
        // A punch still running is finished first, so the next one starts from the resting scale.
        punch?.Complete();
        punch = Transform.PunchScale(new(0.2f), 0.15f, 0, 0);
    }

    void UpdateVisible(float duration)
    {
        // One held key is enough; otherwise the search stops at the first key or keyhole block.
        var hasLocks = lastValue > 0;
        foreach (var block in Game.GetGroup(BlockService.BlockMatcher))
            if (hasLocks |= block.IsKeyBlock() || block.IsKeyholeBlock()) break;
        fade?.Kill();
        fade = CanvasGroup.FadeTo(hasLocks && Contexts.sharedInstance.config.dravik.KeyLockedBlocksEnabled ? 1 : 0, duration);
    }
}

public static class BlockKeysLayout
{
    /// <summary>The counter of keys, for the interface of a level.</summary>
    public static BlockKeysUiView KeyCounter(this Box box)
    {
        var counter = box.Amount<BlockKeysUiView>("Key", out var icon, out var amount);
        (counter.Icon, counter.CountLabel) = (icon, amount);
        // It starts out hidden, and taps go through it to what lies behind.
        counter.CanvasGroup = counter.SceneObject.Add<CanvasGroup>();
        (counter.CanvasGroup.Alpha, counter.CanvasGroup.BlocksRaycasts) = (0, false);
        return counter;
    }
}
