/*
 * Offers a debug option that spawns a key block through ChestGameService.
 */
namespace Dravik.Meta.MiniGames.Chests;

[Category("Chest game")]
public sealed class ChestGameCheats : IRovudezDebugOption
{
    /// <summary>Whatever the rank.</summary>
    public void SpawnKeyBlock() => ChestGameService.SpawnBlock();
}
