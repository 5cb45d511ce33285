/*
 * Stores floats and colours in a material's table of four-part vectors, a float in X and a colour
 * as R, G, B, A. SetGradient uses the same setters to spread a gradient over numbered names.
 */
using Dravik.Engine.Drawing;

namespace Dravik.Util.Objects;

public static class MaterialExtensions
{
    const int GradientSlots = 8;

    /// <summary>
    /// A name that was never set reads as 0.
    /// </summary>
    public static float GetFloat(this Material material, string name) => material.Numbers.GetValueOrDefault(name).X;
    /// <summary>
    /// Replaces the whole vector, so a colour under the same name loses its other parts.
    /// </summary>
    public static void SetFloat(this Material material, string name, float value) => material.Numbers[name] = new(value, 0, 0, 0);

    public static Color GetColor(this Material material, string name)
    {
        var numbers = material.Numbers.GetValueOrDefault(name);
        return new(numbers.X, numbers.Y, numbers.Z, numbers.W);
    }

    public static void SetColor(this Material material, string name, Color color) => material.Numbers[name] = new(color.R, color.G, color.B, color.A);

    /// <summary>Hands a shader the first eight keys. A key has colour and alpha, so there are as many of each.</summary>
    public static void SetGradient(this Gradient gradient, Material material)
    {
        for (var slot = 0; slot < GradientSlots; slot++)
        {
            // Unused slots are written too, or keys of a longer gradient set earlier would remain.
            var isUsed = gradient.Keys.TryGet(slot, out var key);
            material.SetColor($"_Color{slot}", isUsed ? key.Color : Color.Magenta);
            material.SetFloat($"_ColorTime{slot}", isUsed ? key.Time : -1);
            material.SetFloat($"_Alpha{slot}", isUsed ? key.Color.A : -1);
            material.SetFloat($"_AlphaTime{slot}", isUsed ? key.Time : -1);
        }
        // Matches the slots filled: 3 keys give 3, 11 give 8.
        var count = Math.Min(gradient.Keys.Count, GradientSlots);
        material.SetFloat("_Colors", count);
        material.SetFloat("_Alphas", count);
    }
}
