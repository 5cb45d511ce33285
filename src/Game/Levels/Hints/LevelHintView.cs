/*
 * Adds the hint to the help buttons. A seen video leads to Help, which records the hint and then
 * asks for the level again; while the hint is there, the button stays disabled.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Hud;
using Dravik.Levels.Reports;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Hints;

/// <summary>Gives the running level its one hint, and starts it again with the blocks that are left.</summary>
public sealed class LevelHintView : BottomUiButton, IAnyLevelHintListener, IAnyLevelHintRemovedListener
{
    protected override string AdLocation => "level_hint";

    protected override bool IsOffered => base.IsOffered && !Game.hasLevelHint;

    public void OnAnyLevelHint(GameEntity entity, int value) => UpdateVisible();
    public void OnAnyLevelHintRemoved(GameEntity entity) => UpdateVisible();

    protected override void Setup(GameEntity listener)
    {
        base.Setup(listener);
        listener.AddAnyLevelHintListener(this);
        listener.AddAnyLevelHintRemovedListener(this);
    }

    protected override void Help()
    {
        // Goes on the level's record, which a restart of the same level keeps.
        LevelService.ChangeMetaData(data => data.Hint = true);
        Game.ReplaceLevelEndResult("hint");
        // The completed count, not the current level, because RemoveLevelHintSystem compares the
        // hint with that count.
        Game.ReplaceLevelHint(LevelService.CompletedLevels);
        Tracking.Instance.TrackLevelHint(LevelService.Kind!.Report);
        LevelService.StartCurrentLevel();
    }
}
