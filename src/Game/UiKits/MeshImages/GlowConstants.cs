namespace Dravik.UiKits.MeshImages;

public static class GlowConstants
{
    /// <summary>Among a material's numbers, the colour that a glowing surface lays over its own, be it lit or not.</summary>
    public const string GlowColorId = "_OverlayColor";
}
