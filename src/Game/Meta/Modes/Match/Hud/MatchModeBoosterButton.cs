/*
 * The button follows the booster count through a listener entity that it creates and destroys
 * along with itself. A count above zero is shown as a number and a click tries the booster; at
 * zero a "+1" tag takes its place and a click offers the video.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match.Hud;

/// <summary>Uses a booster, or offers one for a video when there is none.</summary>
public sealed class MatchModeBoosterButton : Component, IAnyMatchModeBoosterCountListener
{
    public TileButton Button;
    public Tag Video;
    public Explanation Explanation;

    GameEntity listener;
    Tween? refusal;

    public void OnAnyMatchModeBoosterCount(GameEntity entity, uint value) => Show(value);

    protected override void OnCreated()
    {
        listener = Contexts.sharedInstance.game.CreateListenerEntity(this);
        listener.AddAnyMatchModeBoosterCountListener(this);
        Button.AddClickListener(Use);
        // The listener hears of later changes, so the present count has to be shown by hand.
        Show(MatchBooster.Count);
    }

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    void Show(uint count)
    {
        Button.Caption.Show(count > 0 ? $"{count}" : null);
        Video.Show(count == 0 ? "+1" : null);
    }

    void Use(UiButtonBase button)
    {
        if (MatchBooster.Count == 0) MatchBooster.OfferVideo(button);
        else if (!MatchBooster.TryApply())
        {
            // Quick clicks would otherwise start a new shake from a tilted button.
            refusal?.Complete();
            refusal = Transform.PunchRotation(new(0, 0, 10), 0.4f);
            Explanation.Show();
        }
    }
}
