/*
 * Builds the popups of the match mode in code. The methods marked with a Blueprint name put
 * together the boxes, texts and buttons, and hand those that change or react to the fields of a
 * popup view. Labels created without a text key are filled later, when the view is linked to its
 * entity. The two popups for the end of a game come from one builder, which shares the medal with
 * the rank-up popup.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.Currency;
using Dravik.Meta.Modes.Match.Blocks;
using Dravik.Meta.Modes.Match.Hud;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match.Popups;

public static class MatchPopupsLayout
{
    static readonly Color own = Palette.Red;

    /// <summary>The mode's emblem: a few blocks, of which three carry the same emoji.</summary>
    public static Blueprint Emblem { get; } = new("Match emblem", () =>
    {
        // The places are the eight cells of a cube of two by two by two around the origin, so each
        // coordinate is half a cell to either side. Three cells take emojis and five take arrows;
        // a changed place must not land on a cell in use.
        var shape = new SceneObject("Match emblem").Transform;
        Emoji(new(-0.5f, 0.5f, -0.5f), -Vector3.UnitX);
        Emoji(new(0.5f, 0.5f, 0.5f), Vector3.UnitX);
        Emoji(new(0.5f, -0.5f, -0.5f), -Vector3.UnitY);
        shape.AddArrowBlock(Palette.Red, new(0.5f, 0.5f, -0.5f), Vector3.UnitY);
        shape.AddArrowBlock(Palette.Purple, new(-0.5f, 0.5f, 0.5f), Vector3.UnitZ);
        shape.AddArrowBlock(Palette.Blue, new(-0.5f, -0.5f, -0.5f), -Vector3.UnitX);
        shape.AddArrowBlock(Palette.Green, new(0.5f, -0.5f, 0.5f), Vector3.UnitZ);
        shape.AddArrowBlock(Palette.Yellow, new(-0.5f, -0.5f, 0.5f), -Vector3.UnitY);
        return shape.SceneObject;

        void Emoji(Vector3 place, Vector3 way)
        {
            // The cube looks along its way with Y as up. A way along Y itself would be parallel to
            // that and leave the turn undefined, so Z is up there, as for the third emoji.
            var cube = EmojiCube.Model.Instantiate<EmojiCube>(shape);
            (cube.Transform.LocalPosition, cube.Transform.LocalRotation) = (place, Rotations.Look(way, way.Y == 0 ? Vector3.UnitY : Vector3.UnitZ));
            // Takes the rotation that was just set, so it has to come after it.
            cube.StandUp(cube.Transform.LocalRotation);
            cube.Show(MatchModeService.GetEmojiSpriteFrom(0));
        }
    });

    [Blueprint(MatchPopups.Offer)]
    static SceneObject Offer()
    {
        var stage = Build.Stage(out MatchModeOfferPopupView view, own, canClose: true);
        // Title and description have no key here, because the view picks their texts by the
        // variant when it is linked.
        view.Title = stage.Title(size: 116).Fitted();
        stage.Model(Emblem, 620, 560, viewHeight: 3.5f, cameraAngles: new(24, -36, 0));
        // The row starts without slots; Link fills it, since their number comes from the config.
        view.SlotRow = stage.SlotRow(Shapes.Tile);
        view.Description = stage.Text(size: 52);
        stage.Space(0);
        view.PlayButton = Box.Glint(stage.Button("MatchMode.Offer.Play", icon: "Play"));
        view.DeclineButton = stage.Button("MatchMode.NoThanks", UiButtonStyle.Subtle);
        return stage;
    }

    [Blueprint(MatchPopups.Tutorial)]
    static SceneObject Tutorial()
    {
        var popup = Build.Popup(out MatchModeTutorialPopupView view);
        popup.Title("MatchMode.Tutorial.Title");
        popup.Text("MatchMode.Tutorial.Text");
        // Both sections are made before either is filled, which puts the mixed row above the row
        // of equal emojis.
        var (mixed, same) = (popup.Section(20), popup.Section(20));
        (view.MixedRow, view.MixedReward) = (mixed.SlotRow(), mixed.Heading().Fitted());
        mixed.Quiet(38, "MatchMode.Tutorial.AnyMix");
        (view.SameRow, view.SameReward) = (same.SlotRow(), same.Heading().Fitted());
        // The booster's picture and its description stand side by side in one row, unlike the
        // sections above.
        var booster = popup.Row(24);
        booster.Rect.Grow();
        booster.Picture("Wand", 96);
        booster.Text("MatchMode.Booster.Description", 38).FromLeft();
        view.ContinueButton = popup.Button("MatchMode.Tutorial.Close");
        return popup;
    }

    [Blueprint(MatchPopups.RankUp)]
    static SceneObject RankUp()
    {
        // Can't be closed in passing: the only way on is the button, which also answers to Escape,
        // so that the service hears of the end of the popup.
        var popup = Build.Popup(out MatchModeRankUpPopupView view, canClose: false);
        var place = popup.EmblemArea(300);
        // The medal is built first, because the rays need its image to go behind. The same call
        // fills RankLabel and Confetti of the view.
        popup.RaysBehind(place.Medal(view, 300, isCelebrated: true));
        view.Title = popup.Title().Fitted();
        var earned = popup.Panel(140);
        earned.Text("MatchMode.RankUp.Earned").Fitted();
        earned.Picture("Coin", 72);
        view.Coins = earned.Heading(size: 64);
        // Keeps the number of coins on one line.
        view.Coins.Label.Wraps = false;
        view.ContinueButton = popup.Button("LevelComplete.Continue").OnEscape();
        return popup;
    }

    /// <summary>
    /// Uses the same view as NoRecord; the view tells them apart by which optional fields were
    /// filled.
    /// </summary>
    [Blueprint(MatchPopups.NewRecord)]
    static SceneObject NewRecord() => End(isRecord: true);

    [Blueprint(MatchPopups.NoRecord)]
    static SceneObject NoRecord() => End(isRecord: false);

    [Blueprint(MatchPopups.QuitWarning)]
    static SceneObject QuitWarning()
    {
        var popup = Build.Popup(out MatchModeQuitWarningPopupView view);
        popup.Emblem("SadFace");
        popup.Title("MatchMode.Quit.Title").Fitted();
        popup.Text("MatchMode.Quit.Text");
        view.ResumeButton = popup.Button("MatchMode.Quit.Continue");
        view.QuitButton = popup.Button("MatchMode.Quit.Leave", UiButtonStyle.Subtle);
        return popup;
    }

    /// <summary>
    /// A record gets confetti and no line about the old record; without one it is the other way
    /// round. The view checks both fields for null, so they must stay unset in the case they don't
    /// belong to.
    /// </summary>
    static SceneObject End(bool isRecord)
    {
        var stage = Build.Stage(out MatchModeRecordPopupView view, own);
        stage.Title(isRecord ? "MatchMode.End.NewRecord" : "MatchMode.End.Title", 108).Fitted();
        stage.Area(520, 520).Medal(view, 520, isRecord);
        if (!isRecord) view.OldRecord = stage.Rising(at: 0.3f).Text(size: 54);
        // The parts rise one after another: old record and coins at 0.3, the video button at 0.7
        // and the refusal last, at 1.
        var coins = stage.Rising(at: 0.3f).Pill(132, 20, new(32, 52, 0, 0));
        coins.Picture("Coins", 96);
        view.Coins = coins.Heading(size: 76);
        stage.Space(10);
        view.RetryButton = Box.Glint(stage.Rising(at: 0.7f).VideoButton());
        view.DeclineButton = stage.Rising(at: 1).Button("MatchMode.NoThanks", UiButtonStyle.Subtle).OnEscape();
        stage.HeaderCoins();
        return stage;
    }

    /// <summary>
    /// Fills RankLabel always and Confetti only for a celebration. Lengths on the face are
    /// fractions of the size, so the medal looks alike at 300 and at 520: at 300 the rank has type
    /// of 96 in a box of 144 by 120.
    /// </summary>
    static UiImage Medal(this Box place, MatchMedalPopupView view, float size, bool isCelebrated)
    {
        // Where this is left out, the view finds null and plays the sound of a failed level
        // instead.
        if (isCelebrated) view.Confetti = place.PaperBurst().At(0.5f, 0.5f);
        var medal = place.Picture("Medal", size).At(0.5f, 0.5f).Popping(at: 0.1f);
        // The labels are laid on the medal and not on the place around it, so they belong to the
        // image that pops in.
        var face = Box.On(medal);
        face.Heading("MatchMode.Rank", size * 0.085f).Size(size * 0.36f, size * 0.12f).At(0.5f, 0.5f, 0, size * 0.225f).Fitted().Tint = Palette.Ink;
        view.RankLabel = face.Heading(size: size * 0.32f).Size(size * 0.48f, size * 0.4f).At(0.5f, 0.5f, 0, size * 0.04f).Fitted();
        view.RankLabel.Tint = Palette.Ink;
        return medal;
    }
}
