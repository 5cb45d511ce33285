namespace Dravik.Meta.Modes;

public static class MatchModeService
{
    public static bool IsMatchModeActive() => Contexts.sharedInstance.game.isMatchModeActive;
}
