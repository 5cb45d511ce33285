/*
 * Views for the two outcomes of a purchase. Each fills or checks itself in Link, when it is joined
 * to its entity; the success view adds confetti and a sound once it is shown.
 */
using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Store;

public sealed class IapSuccessView : NoticeView
{
    public const string Asset = "IapSuccessPopup";

    public UiLabel MessageLabel;
    public ParticleEmitter Confetti;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // IapProduct adds the message to the entity after opening the popup. Without one the label
        // keeps its text.
        if (entity.hasIapSuccessMessage) MessageLabel.Text = entity.iapSuccessMessage.Value;
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Confetti.Play();
        Contexts.audio.CreatePooledAudio(new("RewardReveal"));
    }
}

/// <summary>There is never more than one.</summary>
public sealed class IapFailedView : NoticeView
{
    public const string Asset = "IapFailPopup";

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // The newcomer closes itself and the older popup stays. One already marked as destroyed
        // doesn't count, so a new failure can still be shown.
        foreach (var other in contexts.game.GetGroup(GameMatcher.ModalCategory))
            if (other != entity && other is { isDestroyed: false, hasView: true, view.Value: IapFailedView }) entity.Close();
    }
}
