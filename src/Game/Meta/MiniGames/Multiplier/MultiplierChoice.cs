/*
 * Writes what a button pays, coins and an optional extra, for the factor that
 * InteractiveCoinMultiplierView passes in; the decline button gets 1.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Multiplier;

/// <summary>One of the multiplier's two buttons, with what it pays.</summary>
public sealed class MultiplierChoice : Component
{
    public UiButton Button;
    public UiLabel Coins;
    public UiImage ExtraIcon;
    public UiLabel Extra;

    public Vector2 Position => Button.Face.Position.AsVector2();

    public void Show(CoinMultiplierOffer offer, int factor)
    {
        Coins.Text = (offer.Amount * factor).ToText();
        // The icon lies in a disc, so its parent is hidden, or an empty disc would remain.
        ExtraIcon.Transform.Parent!.SceneObject.SetActive(offer.Extra != null);
        Extra.SceneObject.SetActive(offer.Extra != null);
        if (offer.Extra?.Reward is not { } extra) return;
        ExtraIcon.Sprite = extra.Icon;
        Extra.Localize(texts => extra.Times(factor).Describe(texts).TrimStart('+'));
    }
}
