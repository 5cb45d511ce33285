/*
 * Builds the buttons of the power-ups: PowerUpBar puts one for each PowerupType among the tools,
 * while the blueprints each build a HUD with a single SinglePurchaseButton. Both ways go through
 * the generic Button, which lays out the tile and fills the fields that PowerUpButtonBase draws
 * into. It ends by handing UpdateButton to Watch, which keeps the look current.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Ui.Blockers;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Powerups.Buttons;

public static class PowerUpButtonLayout
{
    /// <summary>All three. Their locks stay out of the first levels, as the other helps do.</summary>
    public static void PowerUpBar(this Box tools)
    {
        var powerups = Array.ConvertAll(Enum.GetValues<PowerupType>(), type => tools.PowerUpButton(type).Powerup);
        // With MinLevelForBottomUi at 3 the bar shows once level 4 is reached, or sooner if a
        // power-up exists and is unlocked.
        tools.SceneObject.Get<LayoutGroup>()!.ShownWhile(() =>
            LevelService.HasReached(Contexts.sharedInstance.config.level.MinLevelForBottomUi + 1)
            || Array.Exists(powerups, static powerup => powerup is { Exists: true, IsLocked: false }));
    }

    public static PowerUpButton PowerUpButton(this Box box, PowerupType type) => box.Button<PowerUpButton>(type).Catching(PowerupReward.ParticleOf(type));

    [Blueprint("BlockBombButtonView")]
    static SceneObject SingleBomb() => Single(PowerupType.Bomb);

    [Blueprint("BlockShuffleButtonView")]
    static SceneObject SingleShuffle() => Single(PowerupType.Shuffle);

    static SceneObject Single(PowerupType type)
    {
        var hud = Build.Hud<DefaultGameUiView>(out _);
        // SinglePurchaseButton can ask for coins and a video at once, so the video tag moves away
        // from the place it shares with the cost tag.
        hud.Tools.Button<SinglePurchaseButton>(type).RvObject.Hanging(0, 1, 16, 4);
        return hud;
    }

    static T Button<T>(this Box box, PowerupType type) where T : PowerUpButtonBase, new()
    {
        var tile = box.ToolButton($"{type}").Named($"{type}Button");
        var view = tile.SceneObject.Add<T>();
        (view.Button, view.Powerup) = (tile, new(type));
        tile.Explained($"Help.{type}.Description");

        var body = Box.On(tile.Fade);
        view.RechargeFillImage = body.Picture(Shapes.Ring(12), 132).Named("Recharge").At(0.5f, 0.5f).Image;
        (view.RechargeFillImage.Fill, view.RechargeFillImage.Color) = (ImageFill.Clockwise, Palette.Blue);

        var locked = body.Sheet("Locked");
        view.LevelUnlockObject = locked.SceneObject;
        locked.Picture("Lock", 60).At(0.5f, 1, 0, -20).Color = Palette.SoftInk;
        view.ReachLevelXText = locked.Text(size: 27).Size(150, 68).At(0.5f, 0, 0, 14);
        view.ReachLevelXText.Label.AutoSize = true;

        tile.Caption.Transform.SetParent(body.Rect);
        tile.Caption.Color = Palette.Green;
        view.CostLabel = body.Tag(Palette.Ink, "Coin").Named("Cost").Hanging(0.5f, 0);
        // Hangs at the same place as the cost tag; a PowerUpButton's price never holds both coins
        // and a video, so there they don't overlap.
        view.RvObject = body.Tag(Palette.Purple, "Video").Named("Video").Hanging(0.5f, 0);
        return view.Watch(view.UpdateButton);
    }
}
