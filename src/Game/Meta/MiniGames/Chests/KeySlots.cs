/*
 * Shows the player's keys as a row of slots, and builds that row. The layout puts a key scaled to
 * zero on each empty slot, and Show then sets the scales to match the count.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Chests;

/// <summary>A place for each key of a set; those that the player holds lie in them.</summary>
public sealed class KeySlots : Component
{
    public UiImage[] Keys;

    /// <summary>Keys that are gone shrink away.</summary>
    public void Show(int count)
    {
        for (var i = 0; i < Keys.Length; i++)
        {
            var key = Keys[i].Transform;
            key.Parent!.SceneObject.SetActive(i < ChestGameService.KeyCap);
            // A shrink still running would overwrite the scale set below.
            Tweens.Kill(key);
            // Only the first empty place is animated: from 3 keys to 2, index 2 shrinks while 0
            // and 1 stay full.
            if (i < count) key.LocalScale = Vector3.One;
            else if (i == count && SceneObject.ActiveInHierarchy) key.ScaleTo(0, 0.25f).Ease(Ease.InBack).Unscaled();
            else key.LocalScale = Vector3.Zero;
        }
    }
}

static class KeySlotsLayout
{
    public static KeySlots KeySlots(this Box box, float height)
    {
        var pill = box.Pill(height, height * 0.02f, new(height * 0.2f, 0));
        pill.SceneObject.Add<FitContent>().Width = true;
        var slots = pill.SceneObject.Add<KeySlots>();
        // Enough for the largest game, as nine chests make a set of three keys.
        slots.Keys = [Slot(), Slot(), Slot()];
        return slots;

        UiImage Slot()
        {
            var size = height * 0.7f;
            var slot = pill.Area(size, size);
            slot.Picture("ChestKeyEmpty", size).At(0.5f, 0.5f);
            var key = slot.Picture("ChestKey", size).At(0.5f, 0.5f);
            key.Transform.LocalScale = Vector3.Zero;
            return key;
        }
    }
}
