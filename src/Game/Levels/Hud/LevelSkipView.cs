using Dravik.Levels.Flow;

namespace Dravik.Levels.Hud;

/// <summary>Leaves a level out.</summary>
public sealed class LevelSkipView : BottomUiButton
{
    protected override string AdLocation => "level_skip";

    protected override void Help()
    {
        LevelService.ChangeMetaData(data => data.Skipped = true);
        Game.ReplaceLevelEndResult("skip");
        Game.isLevelComplete = true;
    }
}
