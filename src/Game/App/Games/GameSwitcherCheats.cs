/*
 * Raises a game switch request from the debug options, which SwitchGameSystem answers by ending
 * the running game.
 */
namespace Dravik.App.Games;

[Category("Game")]
public sealed class GameSwitcherCheats : IRovudezDebugOption
{
    public void Unload() => Contexts.sharedInstance.app.ReplaceRequestGameSwitch("");
}
