using Dravik.Engine.Scene;

namespace Dravik.Ui.Widgets;

/// <summary>How many coins there are. Coins fly to its icon.</summary>
public sealed class CoinFrame : Component
{
    public UiImage Icon;
    public UiLabel Amount;
}
