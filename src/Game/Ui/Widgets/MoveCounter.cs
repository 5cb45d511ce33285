using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Blocks;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>Shows what is left of a limit. It twitches at each change and turns red and ticks near the end.</summary>
public sealed class MoveCounter : Component
{
    const float CountTime = 0.4f;

    Tween? count, twitch;

    public UiImage Icon;
    public UiLabel Label;

    /// <summary>Puts the number into a text: <c>(texts, moves) => texts.ChallengeMovesMovesLeft(moves)</c>.</summary>
    public Func<Localization, string, string>? Sentence { get; set; }

    /// <summary>From this number down it warns.</summary>
    public int Low { get; set; } = 3;

    public int Value { get; private set; }

    public void Show(int value, bool animated = true)
    {
        count?.Kill();
        if (animated && value < Value && value <= Low && IsActiveAndEnabled) CommonSounds.Warning();
        Write(Value = value);
        Label.Tint = value <= Low ? Palette.Red : null;
        if (!animated) return;
        twitch?.Complete();
        twitch = Transform.PunchScale(new(-0.2f), 0.15f, 0, 0);
    }

    /// <summary>Moves that are given count up; those that are spent are gone at once.</summary>
    public void ChangeTo(int value)
    {
        if (value <= Value)
        {
            Show(value);
            return;
        }
        if (IsActiveAndEnabled) CommonSounds.Bonus();
        CountUp(value, from: Value);
    }

    /// <summary>Counts up, as a level begins or moves are given.</summary>
    public Tween CountUp(int value, int from = 0)
    {
        count?.Kill();
        (Value, Label.Tint) = (value, null);
        Write(from);
        return count = Tweens.Run(from, value, CountTime, reached => Write((int)reached)).Target(this).OnComplete(() => Show(value));
    }

    void Write(int value)
    {
        var number = value.ToText();
        if (Sentence is { } sentence) Label.Localize(texts => sentence(texts, number));
        else Label.Text = number;
    }
}

public static class MoveCounterLayout
{
    public static MoveCounter MovesLeft(this Box box)
    {
        var counter = box.MoveCounter();
        counter.Sentence = (texts, moves) => texts.ChallengeMovesMovesLeft(moves);
        return counter;
    }

    public static MoveCounter MoveCounter(this Box box, string icon = "Pointer")
    {
        var pill = box.Pill(88, 14, new(28, 36, 0, 0));
        var counter = pill.SceneObject.Add<MoveCounter>();
        counter.Icon = pill.Picture(icon, 48);
        if (counter.Icon.Sprite is { TakesColor: true }) counter.Icon.Color = Palette.Orange;
        counter.Label = pill.Heading(size: 48);
        (counter.Label.Text, counter.Label.Label.Wraps) = ("0", false);
        return counter;
    }
}
