using Dravik.Engine.Drawing;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Blocks;

public sealed partial class Box
{
    static readonly Color[] paperColors = [Palette.Red, Palette.Yellow, Palette.Green, Palette.Blue, Palette.Purple];
    static readonly Curve paperFade = new(new CurveKey(0, 1), new CurveKey(0.8f, 1), new CurveKey(1, 0));

    /// <summary>A source of confetti. How much of it flies, and how, is the caller's to say.</summary>
    public ParticleEmitter Paper()
    {
        var paper = Add<ParticleEmitter>("Paper", 0, 0);
        (paper.Colors, paper.Size, paper.Spin, paper.AlphaOverLife) = (paperColors, new(22, 34), new(120, 420), paperFade);
        return paper;
    }

    /// <summary>A handful of confetti that is thrown up each time it is played, also while game time stands still.</summary>
    public ParticleEmitter PaperBurst()
    {
        var paper = Paper();
        (paper.Burst, paper.Speed, paper.Spread, paper.Gravity, paper.Drag, paper.Life) = (60, new(600, 1800), 70, 1800, 0.85f, new(1.2f, 1.9f));
        (paper.PlaysAtStart, paper.IgnoresTimeScale) = (false, true);
        return paper;
    }
}
