using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Levels.MetaData;
using Dravik.Levels.Providers;
using Dravik.Levels.Reports;
using Dravik.Levels.Saves;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;

namespace Dravik.Levels.Kinds;

/// <summary>
/// A way to play: the main track, a challenge, a mode, an event. One object is one visit, and may see many levels:
/// <see cref="Enter"/>, then <see cref="Build"/> for each of them, then <see cref="Leave"/>. All that is flagged
/// <c>CleanUpWithLevel</c> goes by itself.
/// </summary>
public abstract class LevelKind
{
    protected static Contexts Contexts => Contexts.sharedInstance;
    protected static GameContext Game => Contexts.game;

    /// <summary>One of <see cref="LevelType"/>.</summary>
    public abstract string Type { get; }

    /// <summary>What <c>CurrentLevel</c> is while it is played.</summary>
    public abstract int Level { get; }

    /// <summary>The views of its own interface. They are made anew for each level.</summary>
    public virtual IEnumerable<string> Views => [];

    /// <summary>Stands over the paused game in place of the usual menu.</summary>
    public virtual string? Menu => null;

    /// <summary>Cells that the camera leaves free around the shape. It may change with the window.</summary>
    public virtual float Room => 0;

    /// <summary>Without one the way on is taken at once.</summary>
    public virtual string? CompletePopup => null;

    public virtual string? FailPopup => null;

    /// <summary>Nothing is left to do, so that the level can't be lost any more.</summary>
    public virtual bool IsSolved => BlockService.GetBlockAmount(Contexts) == 0;

    public virtual LevelReport Report => new(Level, Level, Reused: false, Type);

    /// <summary>How the reports of ranks and multipliers name the way to play, and the level within it.</summary>
    public virtual (string Name, string LevelType) Progression => ("", "");

    /// <summary>The level's file. None for a kind that makes its blocks itself.</summary>
    protected virtual string? File => null;

    /// <summary>What <see cref="Load"/> has read.</summary>
    protected BlockData[] Blocks { get; set; } = [];

    /// <summary>Reads the next level while the running one still stands. False when it can't be played: nothing changes then.</summary>
    public virtual bool Load()
    {
        if (File is not { } file) return true;
        if (LevelFile.Load(file) is not { } blocks) return false;
        Blocks = blocks;
        return true;
    }

    /// <summary>The visit begins; the one before is over.</summary>
    public virtual void Enter() { }

    /// <summary>How the player has fared on this level so far. Starting the same level again keeps the record.</summary>
    public virtual void InitializeMetaData(bool isFirstLevel)
    {
        if (isFirstLevel || Game.currentLevelMetaData.Level != Level || Game.isLevelComplete)
            Game.ReplaceCurrentLevelMetaData(Level, Type, LoadMetaData() ?? new());
    }

    public virtual void Build()
    {
        if (Blocks.Length == 0) return;
        Game.ReplaceCurrentLevelMaximumNumberOfBlocks(Blocks.Length);
        LevelBuilder.CreateLevelFromLevelData(Contexts, Blocks);
    }

    public virtual void TrackStart(string location) => Tracking.Instance.TrackGameLevelStart(Report, location);

    public virtual void OnComplete(LevelEndPresentation end) => end.PlayComplete();

    public virtual void OnFailed(LevelEndPresentation end) => end.PlayFail();

    /// <summary>Where a won level leads; also when its popup is missing, or is closed without an answer.</summary>
    public virtual void GoOnAfterComplete() => LevelService.StartCurrentLevel();

    public virtual void GoOnAfterFail() => LevelService.StartCurrentLevel();

    /// <summary>The visit is over, whoever ended it, be it by closing the window. Its last level still stands.</summary>
    public virtual void Leave() { }

    /// <summary>Builds what the player has left of the loaded level.</summary>
    protected void Resume(LevelStateSave save)
    {
        Game.ReplaceCurrentLevelMaximumNumberOfBlocks(Blocks.Length);
        Game.ReplaceBlocksGoneBefore(Math.Max(0, Blocks.Length - save.RemainingBlocks.Length));
        Game.blocksGoneBeforeEntity!.isCleanUpWithLevel = true;
        BlockService.ResumeKeys(Contexts, Blocks, save.RemainingBlocks, save.DrilledKeyholes);
        LevelBuilder.CreateLevelFromSavedState(Contexts, save);
        // A block has its colour by its place in the whole level. What is left of an older version of it may lie outside.
        var cells = Blocks.Concat(save.RemainingBlocks).Select(block => block.Position).ToList();
        Game.ReplaceLevelDimensions(cells.Aggregate(Vector3Int.Min), cells.Aggregate(Vector3Int.Max));
    }

    /// <summary>For a kind that stores the record.</summary>
    protected virtual LevelMetaData? LoadMetaData() => null;
}

public static class LevelType
{
    public const string Normal = "Normal", Challenge = "Challenge", CustomMode = "Mode";
}
