/*
 * Plays the numbered levels of the main track, mapping the player's number, which has no upper
 * end, to a place in the level set. Load must come first, since it settles the index that Level,
 * File and Report read. Build then makes the level fresh or resumes a save, and the end methods
 * report the result and lead on to the next level or the same one. Leave stores the record.
 */
using Dravik.Levels.AdBreak;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Levels.Reports;
using Dravik.Levels.Saves;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Kinds;

/// <param name="number">The player's level, which counts on past the end of the level set.</param>
public sealed class MainTrackLevel(int number) : LevelKind
{
    /// <summary>
    /// Place in the set, or in the active category, from 0; it means nothing until Load has run.
    /// </summary>
    int index;

    public override string Type => LevelType.Normal;
    public override int Level => index;
    public override string CompletePopup => Game.levelProvider.Value.Rules.ForComplete(Contexts);
    public override string FailPopup => Game.levelProvider.Value.Rules.ForFailed(Contexts);
    public override LevelReport Report => new(Level, LevelService.CompletedLevels, Game.isLevelReused, Type);
    public override (string, string) Progression => (Type, LevelService.GetLevelDifficultyString(number));

    /// <summary>
    /// Asked once, when the visit object is made, so winning the level during the visit doesn't
    /// change it.
    /// </summary>
    public bool IsReplay { get; } = LevelService.WasWon(number);

    /// <summary>
    /// Wraps at the end of the set: with 100 levels, a category start of 40 and index 70 give level
    /// 10.
    /// </summary>
    protected override string File => LevelService.GetCurrentLevelSet(Contexts).GetLevelName((CategoryStart + index) % LevelService.LevelCount);

    static int CategoryStart => Game.hasActiveLevelCategory ? LevelService.GetCategoryStartLevel(Game.activeLevelCategory.Value) : 0;

    /// <summary>Where a level can't be used, the one after it is played.</summary>
    public override bool Load()
    {
        var count = LevelService.LevelCount;
        var first = ReplayOrder.GetLevelIndex(number, count, LevelService.RemovedLowerLevels, Contexts.config.level.ShuffleGroups);
        for (var step = 0; step < count; step++)
        {
            // With 100 levels and first 98, the tries are 98, 99, 0, 1 and so on, each place once.
            // The index is set before base.Load because File is made from it.
            index = (first + step) % count;
            if (base.Load()) return true;
        }
        Log.Error($"No level can be played in place of {number}");
        return false;
    }

    public override void InitializeMetaData(bool isFirstLevel) => LevelService.InitializeMetaData(number);

    /// <summary>Builds the level, or what the player has left of it.</summary>
    public override void Build()
    {
        // Numbers count from 0, so in a set of 100 number 99 is still new and 100 is the first
        // reuse.
        Game.isLevelReused = number >= LevelService.LevelCount;
        NormalLevelAdBreakSystem.StartLevel(Contexts, File);
        Game.ReplaceTotalLevels(Game.totalLevels.Value + 1);
        // Saves are looked up by the completed count. RestartButton resets that same entry before
        // it starts the level, or the old blocks would come back here.
        if (LevelStateSaveService.LoadLevelState(LevelService.CompletedLevels) is not { } save)
        {
            base.Build();
            return;
        }
        Game.ReplaceLevelStateSave(save);
        Resume(save);
    }

    public override void OnComplete(LevelEndPresentation end)
    {
        var tracking = Tracking.Instance;
        tracking.TrackGameLevelComplete(Report, Game.currentLevelMetaData.Data);
        // The end of the whole set is reported only while this level's record is still unmarked.
        if (LevelService.IsAtLevelCap && !LevelService.IsLevelComplete(Level))
        {
            tracking.TrackProgressionFunnel();
            tracking.TrackAllLevelsCompleted(Report, LevelService.LevelCount);
        }
        end.PlayLevelCompleteParticles();
        // The level set's rules lead to the popup here, in place of the base's PlayComplete.
        Game.levelProvider.Value.Rules.LeadToComplete(end);
    }

    public override void OnFailed(LevelEndPresentation end)
    {
        Tracking.Instance.TrackGameLevelFail(Report, Game.currentLevelMetaData.Data);
        base.OnFailed(end);
    }

    public override void GoOnAfterComplete() => LevelService.StartNextLevel();

    public override void Leave() => LevelService.SaveMetaData();
}
