using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

/// <summary>What sounds the same in every feature.</summary>
public static class CommonSounds
{
    /// <summary>Two octaves of the scale that all sounds keep to, in half steps from the clip's own pitch.</summary>
    static readonly int[] ladder = [-12, -10, -8, -5, -3, 0, 2, 4, 7, 9, 12];

    static readonly AudioClip refusal = new("Refusal"), purchase = new("Purchase"), bonus = new("Bonus"), warning = new("Warning"),
        landing = new("Landing"), loss = new("Loss"), stage = new("MiniGameReveal"), step = new("Step");

    static AudioContext Audio => Contexts.sharedInstance.audio;

    /// <summary>What the player asks for is locked, too dear or not due.</summary>
    public static void Refusal() => Audio.CreateAppAudio(refusal);

    public static void Purchase() => Audio.CreateAppAudio(purchase);

    /// <summary>Moves or seconds are given.</summary>
    public static void Bonus() => Audio.CreateAppAudio(bonus);

    /// <summary>One of the last moves or seconds is gone.</summary>
    public static void Warning() => Audio.CreateAppAudio(warning);

    /// <summary>Something has flown to where it is kept.</summary>
    public static void Landing() => Audio.CreateAppAudio(landing);

    /// <summary>A prize is given up.</summary>
    public static void Loss() => Audio.CreateAppAudio(loss);

    /// <summary>A mini-game or a gift takes the stage.</summary>
    public static void Stage() => Audio.CreateGameAudio(stage);

    /// <summary>One of a row of notes that climb, counted from 0.</summary>
    public static void Step(int index) => Audio.CreatePooledAudio(step).AddPitch(MathF.Pow(2, ladder[Math.Clamp(index, 0, ladder.Length - 1)] / 12f));
}
