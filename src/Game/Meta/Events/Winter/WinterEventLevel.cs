using Dravik.Levels.Providers;
using Dravik.Meta.Challenges;
using Dravik.Meta.GiftBoxes;
using Dravik.Puzzle.CameraRig;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Winter;

/// <summary>A level without blocks or an end: the days' boxes hang on a tree, from its lowest row up to its top.</summary>
public sealed class WinterEventLevel() : ChallengeKind(SpecialLevels.WinterEvent, ChallengeDifficulty.Event)
{
    public const string Box = "WinterGiftBoxView", SpecialBox = "WinterGiftBoxSpecialView", Popup = "Dravik WinterGiftBoxPopUp", Ui = "WinterEventGameUiView";

    const float Across = 1.22f, Up = 1.32f;

    /// <summary>The camera looks a little above the middle row, so that the star stays clear of the title.</summary>
    const float Headroom = 0.6f;

    /// <summary>Framed beyond the rows, for star and trunk: a wide window shows no more height than it is asked for.</summary>
    const float Surround = 2.2f;

    static readonly int[] rows = [6, 5, 4, 4, 3, 2, 1];

    /// <summary>By day, around the origin.</summary>
    static readonly Vector3[] cells =
    [
        .. rows.SelectMany((count, row) => Enumerable.Range(0, count)
            .Select(i => new Vector3((i - (count - 1) / 2f) * Across, (row - rows.Length / 2) * Up, 0))),
    ];

    public override IEnumerable<string> Views => [Ui];

    public override bool IsSolved => false;

    public override string Title(Localization texts) => texts.WinterEventHeader;

    public override bool Load() => WinterEventService.IsOpen;

    public override void Build()
    {
        base.Build();
        var config = Contexts.config.dravik;
        var level = CustomLevelProvider.CreateGameEntity();
        level.isWinterEvent = true;
        Log.Info("create winter event");
        level.AddCameraStartAngles(default);
        Game.ReplaceCameraBackgroundColorOverwrite(config.WinterEventBackgroundColor);
        Game.cameraBackgroundColorOverwriteEntity!.isCleanUpWithLevel = true;
        if (Game is not { hasSkinEnvironmentOverride: true, skinEnvironmentOverride.Value: null })
            Game.ReplaceSkinEnvironmentOverride(config.WinterEventEnvironmentAsset);
        Game.ReplacePowerUpsUsed(0);

        var edge = MathF.Max((rows.Length - 1) * Up + Surround, config.CameraMinBounds) + config.CameraBoundsMargin;
        Game.ReplaceLevelBounds(new(Vector3.UnitY * Headroom, new(edge / 2)));
        CameraService.Reset(Contexts, cells: []);
        for (var day = 1; day <= WinterEventService.Days; day++) CreateGiftBox(day);
        Log.Info("Winter Event Loaded");
    }

    internal static void CreateGiftBox(int day)
    {
        var view = WinterEventService.GetReward(day) is { SpecialBox: true } ? SpecialBox : Box;
        var box = GiftBoxService.CreateGiftBox(Game, cells[day - 1], setupLevelCompleteBlocker: false, view);
        box.isTapToCollect = WinterEventService.CanBeOpened(day);
        box.AddAssignedWinterDay(day);
        box.AddGiftBoxPopup(Popup);
    }
}
