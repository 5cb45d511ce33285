/*
 * The layout builds the match mode's overlay in two variants, for time and for moves, that differ
 * in icon and label width. Helpers make the parts, add their components and fill in the fields
 * that these use. The blueprint contains the tray without slots; FillWithSlots adds them later,
 * when the config can tell how many there are. Both slot methods are public extensions, so a row
 * can also be built with a plate of another kind or none.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Meta.Rank;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match.Hud;

public static class MatchOverlayLayout
{
    const float LargestSlot = 148, RowWidth = 600, Gap = 16;

    /// <summary>A tray for the slots; these come with <see cref="FillWithSlots"/>.</summary>
    public static RectTransform SlotRow(this Box box, Picture? plate = null)
    {
        // The inset keeps the slots off the edge of the plate; without a plate it is 0.
        var row = box.Row(Gap, new(plate == null ? 0 : Gap));
        if (plate != null) row.SceneObject.Add<UiImage>().Sprite = plate;
        return row.Rect;
    }

    /// <summary>As many as the game has, each with the emoji for its place.</summary>
    public static MatchModeEmojiSlotView[] FillWithSlots(this RectTransform row, Func<int, uint?> emojiAt)
    {
        var count = MatchModeService.Config.MatchSlotCount;
        var slots = new MatchModeEmojiSlotView[count];
        for (var place = 0; place < count; place++)
        {
            // Each slot gives up one gap from its share of the width. Four slots get 600 / 4 - 16
            // = 134 each and fill 584 with the gaps between them. Three would get 184 and are held
            // to 148.
            slots[place] = Box.On(row).Slot(MathF.Min(LargestSlot, RowWidth / count - Gap));
            slots[place].Show(emojiAt(place));
        }
        return slots;
    }

    [Blueprint("MatchModeOverlayTime")]
    static SceneObject Time() => Overlay("Clock", labelWidth: 190);

    /// <summary>
    /// The label is wider here because it holds a localized text around the number, where the other
    /// variant shows a clock.
    /// </summary>
    [Blueprint("MatchModeOverlayMoves")]
    static SceneObject Moves() => Overlay("Pointer", labelWidth: 290);

    static SceneObject Overlay(string icon, float labelWidth)
    {
        var hud = Build.Hud(out MatchModeOverlayScreenView view);
        view.LevelUpBar = hud.Middle.LevelUpBar();
        var pill = hud.Middle.Pill(104, 12, new(30, 30, 0, 0));
        view.MovesOrTime = pill.SceneObject.Add<MatchModeTimeMovesLeftDisplay>();
        // The pill brings its own image, and the warning pulse colours that one.
        view.MovesOrTime.Background = pill.SceneObject.Get<UiImage>()!;
        pill.Picture(icon, 56).Color = Palette.Ink;
        view.MovesOrTime.Label = pill.Heading(size: 60).Size(labelWidth, 80).Fitted();

        // The booster button hangs on the whole screen, at its right edge, and so takes no room
        // from the slot row.
        hud.Whole.BoosterButton().At(1, 0, -Build.Margin, 80);
        view.SlotRow = hud.Tools.SlotRow(Shapes.Tile);
        view.Reward = hud.Whole.Tag(Palette.Green, icon, 110).Hanging(0.5f, 0, 0, 340);
        return hud;
    }

    static MatchModeBoosterButton BoosterButton(this Box box)
    {
        var tile = box.ToolButton("Wand").Named("BoosterButton");
        var view = tile.SceneObject.Add<MatchModeBoosterButton>();
        (view.Button, tile.Caption.Color) = (tile, Palette.Green);
        view.Explanation = tile.Explained("MatchMode.Booster.Description");
        view.Video = Box.On(tile.Fade).Tag(Palette.Purple, "Video").Hanging(0.5f, 0);
        return view;
    }

    static MatchModeEmojiSlotView Slot(this Box row, float size)
    {
        var place = row.Area(size, size);
        var slot = place.SceneObject.Add<MatchModeEmojiSlotView>();
        // The background, the lights and the emoji are added from back to front.
        slot.Background = place.Layer("Background", new RoundedPicture { Radius = size * 0.22f });
        (slot.Blue, slot.Gold) = (place.Light(size, Palette.Blue), place.Light(size, Palette.Yellow));
        slot.EmojiImage = place.Picture((Picture?)null, size * 0.8f).At(0.5f, 0.5f);
        return slot;
    }

    static MatchModeEmojiView Light(this Box slot, float size, Color color)
    {
        var place = slot.Sheet("Light");
        var light = place.SceneObject.Add<MatchModeEmojiView>();
        // The shine starts at scale zero below, to match IsOn, which is false at first. SetActive
        // skips a state that is already set, so a shine at full size would not be put out by a
        // first call with false.
        var shine = place.Sheet("Shine");
        shine.Glow(size * 2.3f, color);
        shine.Layer("Plate", new RoundedPicture { Radius = size * 0.22f }, Color.Lerp(color, Palette.White, 0.3f));
        shine.Rays(size * 1.5f, Palette.White.WithAlpha(0.8f));
        (light.Shine, shine.Rect.LocalScale) = (shine.Rect, Vector3.Zero);

        // The sparks hang on the light and not on the shine, so they don't shrink and grow with
        // it.
        var sparks = light.Sparks = place.Add<ParticleEmitter>("Sparks", 0, 0).At(0.5f, 0.5f);
        (sparks.Picture, sparks.Colors, sparks.PlaysAtStart) = (Picture.Find("Twinkle"), [color, Palette.White], false);
        sparks.PerSecond = 16;
        // In effect the emitter has no end of its own and runs until SetActive stops it.
        sparks.Seconds = float.MaxValue;
        sparks.Spread = 180;
        // Speed and size follow the slot: one of 134 gets speeds from 134 to about 241 and sparks
        // from about 24 to 46 in size.
        sparks.Speed = new(size, size * 1.8f);
        (sparks.Size, sparks.Life) = (new(size * 0.18f, size * 0.34f), new(0.5f, 0.8f));
        return light;
    }
}
