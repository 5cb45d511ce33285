/*
 * Lets a debug option switch the app to the block puzzle, by the same name that DravikGame
 * reports.
 */
using Dravik.App.Games;

namespace Dravik.Composition;

[Category("Game")]
public sealed class DravikCheats : IRovudezDebugOption
{
    public void Dravik() => GameSwitcherService.Instance.SwitchGame("Dravik");
}
