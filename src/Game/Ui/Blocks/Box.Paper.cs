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
        paper.Colors = paperColors;
        paper.Size = new(22, 34);
        paper.Spin = new(120, 420);
        paper.AlphaOverLife = paperFade;
        return paper;
    }

    /// <summary>A handful of confetti that is thrown up each time it is played, also while game time stands still.</summary>
    public ParticleEmitter PaperBurst()
    {
        var paper = Paper();
        paper.Burst = 60;
        paper.Speed = new(600, 1800);
        paper.Spread = 70;
        paper.Gravity = 1800;
        paper.Drag = 0.85f;
        paper.Life = new(1.2f, 1.9f);
        (paper.PlaysAtStart, paper.IgnoresTimeScale) = (false, true);
        return paper;
    }
}
