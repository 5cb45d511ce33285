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
}
