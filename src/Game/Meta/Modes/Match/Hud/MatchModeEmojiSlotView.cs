/*
 * A slot gets its emoji either at once, through Show, or by a flight, through Catch. Emoji is set
 * as the flight begins, so the overlay can judge a row before the picture has landed, and Change
 * can swap the picture in mid-air. Light turns on one of two lights or neither, and Glow keeps one
 * on past the flight's end until the next Show. Each light is a MatchModeEmojiView, which grows
 * its shine and runs its sparks.
 */
using Dravik.App.Audio;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Match.Hud;

/// <summary>One place of the row.</summary>
public sealed class MatchModeEmojiSlotView : Component
{
    /// <summary>How long the light stays on after an emoji has landed.</summary>
    const float Afterglow = 0.5f;

    static readonly AudioClip landing = new("match/Slot");

    public UiImage EmojiImage;
    public UiImage Background;
    public MatchModeEmojiView Blue;
    public MatchModeEmojiView Gold;

    Tween? flight;
    bool isRowLit;

    /// <summary>It counts from the moment in which its block leaves.</summary>
    public uint? Emoji { get; private set; }

    static MatchModeConfig Config => MatchModeService.Config;
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Without a flight. None empties the slot.</summary>
    public void Show(uint? emoji)
    {
        // A running flight would go on moving the image and scaling the slot after the resets
        // below.
        flight?.Kill();
        (Emoji, isRowLit, Transform.LocalScale) = (emoji, false, Vector3.One);
        (EmojiImage.Rect.AnchoredPosition, Background.Color) = (default, emoji == null ? Palette.Track : Palette.Yellow.Pale());
        EmojiImage.SceneObject.SetActive(emoji != null);
        if (emoji is { } shown) EmojiImage.Sprite = MatchModeService.GetEmojiSpriteFrom(shown);
        Light(null);
    }

    /// <summary>Also for one that is still on its way.</summary>
    public void Change(uint emoji)
    {
        // An empty slot isn't filled here; that is left to Catch and Show.
        if (Emoji == null || Emoji == emoji) return;
        (Emoji, EmojiImage.Sprite) = (emoji, MatchModeService.GetEmojiSpriteFrom(emoji));
        EmojiImage.Transform.PunchScale(new(0.4f), 0.4f, vibrato: 5);
    }

    /// <summary>The emoji comes from where its block has lost it.</summary>
    public void Catch(uint emoji, bool isPerfectMatch, Action? onLanded, Action? onFinished)
    {
        // Stops an older flight and hides the image until the new one starts. It also clears
        // Emoji, so the new value has to be set after it.
        Show(null);
        (Emoji, EmojiImage.Sprite) = (emoji, MatchModeService.GetEmojiSpriteFrom(emoji));
        // Set by the first callback and read by the move, because the starting point isn't known
        // until the block's emoji has vanished.
        var from = Vector3.Zero;
        // The extra frame on top of the fade time lets the block report its last position before
        // it is read.
        flight = Tweens.Sequence().Target(this)
            .AppendInterval(Config.BlockEmojiFadeAnimationTime + Clock.DeltaTime)
            .AppendCallback(() =>
            {
                // The world position becomes a screen position, with Z dropped to stay in the
                // plane of the interface. Without a report the emoji starts at the slot itself and
                // doesn't travel.
                from = Game.hasMatchModeMovedOutEmojiPosition
                    ? Game.camera.Value.WorldToScreenPoint(Game.matchModeMovedOutEmojiPosition.Value) with { Z = 0 }
                    : Transform.Position;
                EmojiImage.SceneObject.SetActive(true);
                EmojiImage.Transform.Position = from;
                Light(isPerfectMatch);
            })
            .Append(Tweens
                .Run(0, 1, Config.MatchSlotEmojiMoveAnimationTime, share => EmojiImage.Transform.Position = Vector3.Lerp(from, Transform.Position, share))
                .Ease(Config.MatchSlotEmojiMoveAnimationEase))
            .AppendCallback(() =>
            {
                // From here the image is held by its anchor, in the middle of the slot.
                EmojiImage.Rect.AnchoredPosition = default;
                Contexts.sharedInstance.audio.CreateGameAudio(landing);
            })
            .Append(Transform.ScaleTo(Config.MatchSlotEmojiBounceAnimationScaleMultiplier, Config.MatchSlotEmojiBounceAnimationInTime).Ease(Ease.OutSine))
            .Append(Transform.ScaleTo(1, Config.MatchSlotEmojiBounceAnimationOutTime).Ease(Ease.InSine))
            .AppendCallback(() =>
            {
                Background.Color = Palette.Yellow.Pale();
                onLanded?.Invoke();
            })
            .AppendInterval(Afterglow)
            .OnComplete(() =>
            {
                // If the whole row has been lit meanwhile, its light must outlast this slot's
                // afterglow. The callback comes last, as FinishRow shows the slots anew.
                if (!isRowLit) Light(null);
                onFinished?.Invoke();
            });
    }

    /// <summary>The light stays on until the slot is shown anew.</summary>
    public void Glow(bool isGold)
    {
        isRowLit = true;
        Light(isGold);
    }

    /// <summary>
    /// True lights gold, false lights blue, and null puts both out, since null equals neither true
    /// nor false.
    /// </summary>
    void Light(bool? isGold)
    {
        Gold.SetActive(isGold == true);
        Blue.SetActive(isGold == false);
    }
}

/// <summary>The light of one colour behind an emoji.</summary>
public sealed class MatchModeEmojiView : Component
{
    const float Duration = 1;

    public Transform Shine;
    public ParticleEmitter Sparks;

    Tween? swell;

    public bool IsOn { get; private set; }

    public void SetActive(bool isOn)
    {
        // Repeated calls with the same state are common, as Show and Glow both come through here;
        // they must not restart the growth or the sparks.
        if (isOn == IsOn) return;
        IsOn = isOn;
        // Two tweens would pull at the same scale. The new one starts from the size reached so
        // far.
        swell?.Kill();
        swell = Shine.ScaleTo(isOn ? 1 : 0, Duration).Ease(Ease.OutCubic);
        if (isOn) Sparks.Play();
        else Sparks.Stop();
    }
}
