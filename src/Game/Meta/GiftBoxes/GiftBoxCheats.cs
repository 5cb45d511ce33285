/*
 * Puts the game context's force flag among the debug options; GiftBoxService.IsGiftBoxLevel reads
 * that same flag.
 */
namespace Dravik.Meta.GiftBoxes;

[Category("Gifts")]
public sealed class GiftBoxCheats : IRovudezDebugOption
{
    public bool ForceGiftBoxes
    {
        get => Contexts.sharedInstance.game.isGiftBoxForceEnabled;
        set => Contexts.sharedInstance.game.isGiftBoxForceEnabled = value;
    }
}
