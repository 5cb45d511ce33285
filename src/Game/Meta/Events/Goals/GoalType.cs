namespace Dravik.Meta.Events.Goals;

/// <summary>Both the numbers and the names are stored.</summary>
public enum GoalType
{
    RemoveBlocks = 0,
    UnlockSkins = 1,
    LevelCompletes = 2,
    LevelProgress = 3,
    ChallengeCompletes = 4,
    SessionsInDay = 5,
    ChainTap = 6,
    ClashBlocks = 7,
    EndlessProgress = 8,
    EndlessBlocks = 9,
    EndlessLayerClears = 10,
}
