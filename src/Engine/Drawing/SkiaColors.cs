/*
 * Hands the channels over as floats; rounding to bytes happens only where a caller casts to
 * SKColor.
 */
using SkiaSharp;

namespace Dravik.Engine.Drawing;

static class SkiaColors
{
    public static SKColorF ToSkia(this Color color) => new(color.R, color.G, color.B, color.A);
}
