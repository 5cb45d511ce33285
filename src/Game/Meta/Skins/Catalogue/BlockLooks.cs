/*
 * Builds the looks of the block skins: for each a material, one body per plain block kind, the
 * colour sets and the interface theme that suits them. A look starts as a few lines of data and
 * goes through Make, the metals by way of Metal, which first adds an engraving colour to the
 * material. The looks are static properties with initializers, so they are made together, once, in
 * the order of the text, and later reads return the same container. BlockSkins ties each look to a
 * skin, and ApplySkinUiThemeSystem reads the theme chosen here.
 */
using Dravik.Engine.Drawing;
using Dravik.Puzzle.BlockViews;
using Dravik.Ui.Themes;

namespace Dravik.Meta.Skins.Catalogue;

/// <summary>How the blocks of each skin look: a surface of content/shaders/surfaces, a form, and the colours of its levels.</summary>
static class BlockLooks
{
    /// <summary>
    /// Must stay above the properties: static initializers run from top to bottom, so a look that
    /// used this form from higher up would hand on its unset default. Paper and the three metals
    /// take it, and a new radius here changes all four. The other looks bring a form of their own.
    /// </summary>
    static readonly BlockForm edged = new() { Radius = 0.035f };

    /// <summary>
    /// The first set alone decides the interface theme. Its background greens are EF and E6 in hex,
    /// 239 and 230 of 255, far above the limit of 0.4 in Make, so the skin gets the default theme.
    /// </summary>
    public static BlockModelContainer Wood { get; } = Make("wood", new() { Radius = 0.06f },
        ColorSet.Mixed("#F6EFE3", "#E6D2B8", "#EBC08C", "#CF9459", "#E3B078"),
        ColorSet.Layers("#EEF2EA", "#D9E2D0", "#D98F6E", "#E6BB70", "#9DBB8F", "#7FAABB"),
        ColorSet.Mixed("#F3E9E4", "#DDC5BC", "#D9A07C", "#B9774F", "#E2B592"));

    /// <summary>
    /// Knobs is set on this form only; the other forms keep the default of BlockForm.
    /// </summary>
    public static BlockModelContainer Toy { get; } = Make("toy", new() { Radius = 0.05f, Knobs = 0.1f },
        ColorSet.Layers("#E4F3FF", "#FFF3CF", "#E8453C", "#FFC21A", "#2FA84F", "#1E7FD6"),
        ColorSet.Layers("#FFF2DD", "#FFDCC7", "#1E7FD6", "#2FA84F", "#E8453C"),
        ColorSet.Layers("#EAF8E6", "#D5EFF5", "#FF8A1E", "#2FA84F", "#FFC21A", "#8B5BD6"));

    public static BlockModelContainer Balloon { get; } = Make("balloon", new() { Radius = 0.24f, Gap = 0.01f },
        ColorSet.Layers("#FFEAF4", "#E3E9FF", "#FF8FB8", "#FFB98A", "#8ADCC6", "#8FB6FF"),
        ColorSet.Blend("#E5FBF7", "#F3E6FF", "#5FD0C5", "#7FB4FF", "#C79BFF"),
        ColorSet.Layers("#FFF6DC", "#FFDFE3", "#FF7F7F", "#FFC85C", "#FF9FCF"));

    public static BlockModelContainer Paper { get; } = Make("paper", edged,
        ColorSet.Layers("#FBF7F0", "#EFE4D8", "#E98074", "#F2B35E", "#7DBFA7", "#6FA3CF"),
        ColorSet.Layers("#F1F6F4", "#DCE9E6", "#5E9FA3", "#9CC5A1", "#F0C987", "#E88D72"),
        ColorSet.Layers("#F8F2F8", "#E6DCEB", "#A98BC9", "#E69BB7", "#F4C08F"));

    public static BlockModelContainer Glass { get; } = Make("glass", new() { Radius = 0.05f },
        ColorSet.Layers("#E6F5FA", "#CDE6EE", "#25A7A0", "#39A0E0", "#5A74E6", "#9560DD"),
        ColorSet.Layers("#FDF0EA", "#F5D9D4", "#E0455F", "#F07A3C", "#F5B12F"),
        ColorSet.Blend("#EDF6E8", "#D3EAD9", "#2F9E6B", "#8CC63F"));

    /// <summary>
    /// The background greens of the first set are 17 and 0A in hex, about 0.09 and 0.04, so Make
    /// picks DarkSkin. The two later sets should stay dark too, as they are shown under the same
    /// theme.
    /// </summary>
    public static BlockModelContainer Neon { get; } = Make("neon", new() { Radius = 0.05f },
        ColorSet.Layers("#1D1740", "#0B0A1E", "#FF3D8B", "#FF8A3D", "#3DF5C4", "#3DA5FF"),
        ColorSet.Blend("#0F2038", "#0A0B1C", "#31E6FF", "#6C7BFF", "#E04DFF"),
        ColorSet.Layers("#2A1233", "#0E0816", "#C6FF3D", "#FFE03D", "#FF5C5C"));

    /// <summary>
    /// The repeated colours in the first set are entries in their own right. Without them it would
    /// hold two block colours where it now holds four, and colours picked by position would shift.
    /// </summary>
    public static BlockModelContainer Pixels { get; } = Make("pixels", new() { Radius = 0.004f },
        ColorSet.Layers("#BFE3FF", "#E4F4D0", "#8A5A34", "#8A5A34", "#5FB13A", "#5FB13A"),
        ColorSet.Layers("#FFE9B8", "#F7C9A6", "#D94A4A", "#E88B3A", "#4AA5D9", "#7A62D9"),
        ColorSet.Layers("#D9E8C4", "#B9CFA0", "#4F7A45", "#7FA35A"));

    public static BlockModelContainer Cloth { get; } = Make("cloth", new() { Radius = 0.14f },
        ColorSet.Layers("#F7F1E6", "#EBDCCB", "#C8604F", "#E0A24A", "#6E9C86", "#5B7FA6"),
        ColorSet.Mixed("#EEF1F7", "#DCDDEB", "#6C86B8", "#8C7FB5", "#5FA0A8"),
        ColorSet.Layers("#FAEDEB", "#EFD3D3", "#B9526B", "#D98A8A", "#C9A15F"));

    public static BlockModelContainer Bricks { get; } = Make("bricks", new() { Radius = 0.03f, Gap = 0.015f },
        ColorSet.Mixed("#E9F1F5", "#E5DDD2", "#C4593F", "#B24A38", "#CF7350"),
        ColorSet.Layers("#F5EFE4", "#E2D6C4", "#8A8F99", "#A6836B", "#C4593F"),
        ColorSet.Mixed("#EDF3E9", "#D6DFD0", "#C79A54", "#B98549"));

    public static BlockModelContainer Snow { get; } = Make("snow", new() { Radius = 0.11f },
        ColorSet.Blend("#D6E8F8", "#F3F8FD", "#3F7FCB", "#62B5E8"),
        ColorSet.Blend("#DDE3F7", "#F6EFFA", "#6A6FD0", "#9FA8F0"),
        ColorSet.Blend("#D5F0EE", "#F1FAF5", "#2F9BA3", "#6FD0C4"));

    /// <summary>
    /// The first argument is the engraving and not a background. The metals bring a single colour
    /// set where the other looks bring three, so code that picks a set by level must not count on
    /// three.
    /// </summary>
    public static BlockModelContainer Gold { get; } = Metal("#5A2E08", "#1D2447", "#0E1024", "#FFC23A", "#F5AE2B");
    public static BlockModelContainer RoseGold { get; } = Metal("#5B2230", "#3B1F33", "#180D1B", "#F2A08F", "#E58A80");
    public static BlockModelContainer Silver { get; } = Metal("#2A3040", "#26384D", "#10151F", "#D3D9E4", "#BBC5D4");

    public static BlockModelContainer Smiley { get; } = Make("smiley", new() { Radius = 0.15f },
        ColorSet.Mixed("#E3F2FF", "#FFF1D6", "#FFCF3F", "#FFC02E"),
        ColorSet.Layers("#FFF0E6", "#FFE0EC", "#FF9E7A", "#FFCF3F", "#9ADB7C", "#7CC8F5"),
        ColorSet.Mixed("#EAF8EC", "#FFF7D8", "#A7DE6E", "#FFCF3F"));

    public static BlockModelContainer Capsule { get; } = Make("capsule", new() { Radius = 0.27f, Gap = 0.01f },
        ColorSet.Layers("#E9F5FB", "#DCE9F7", "#F0524F", "#FFB027", "#2FB58A", "#3C8DF0"),
        ColorSet.Blend("#F3EDFC", "#FBE4EE", "#8A5CE6", "#E65CA8"),
        ColorSet.Layers("#E8F7EF", "#F6F3DA", "#18A999", "#F2883B"));

    /// <summary>
    /// White is the only block colour in the first and third sets, so the strong colour there lies
    /// in the background. The greens of the first background, E4 and D0 in hex, still count as
    /// light.
    /// </summary>
    public static BlockModelContainer Ink { get; } = Make("ink", new() { Radius = 0.03f },
        ColorSet.Mixed("#FFE45C", "#FFD02E", "#FFFFFF"),
        ColorSet.Layers("#FFFFFF", "#E9EEF5", "#FF6B6B", "#FFD93D", "#6BCBFF"),
        ColorSet.Mixed("#FF8F7A", "#FF6F6F", "#FFFFFF"));

    public static BlockModelContainer Sponge { get; } = Make("sponge", new() { Radius = 0.12f },
        ColorSet.Mixed("#D9F3F7", "#BFE6F2", "#F7C948", "#F2B93B"),
        ColorSet.Layers("#FDEFF4", "#E9E4FA", "#F28AA8", "#F7C948", "#7CCFB5"),
        ColorSet.Mixed("#EAF6E2", "#CDEBDD", "#F2A65A", "#F7C948"));

    /// <summary>
    /// The surface is facets, not one named after the property. Mosaic and Autumn use it too, with
    /// radii of 0.03 and 0.07 against 0.17 here, so a change to that surface reaches all three.
    /// </summary>
    public static BlockModelContainer Scales { get; } = Make("facets", new() { Radius = 0.17f },
        ColorSet.Blend("#FBF3D9", "#E3EFCF", "#1F8F55", "#7DBF2E"),
        ColorSet.Layers("#E6F6F1", "#F7EFD2", "#13867F", "#45B04F", "#C2B82A"),
        ColorSet.Mixed("#FDEBD6", "#F2D9BC", "#4F9E3A", "#2F8F6B"));

    /// <summary>
    /// Shares the glass surface with Glass, Bubbly and Moonstone. The theme follows the colours and
    /// not the surface: Mist and Moonstone come out dark, the other two light.
    /// </summary>
    public static BlockModelContainer Mist { get; } = Make("glass", new() { Radius = 0.2f },
        ColorSet.Blend("#2C2F55", "#12132B", "#8FA3E8", "#A9DDE6"),
        ColorSet.Blend("#1F3A44", "#0D1A24", "#6FC7B4", "#B4DDB0"),
        ColorSet.Blend("#3A2A52", "#171026", "#A98FE0", "#E0B0D9"));

    /// <summary>
    /// Sets may differ in length: the first has four block colours here and the others three, so a
    /// colour index that fits one set can be past the end of another.
    /// </summary>
    public static BlockModelContainer Sunset { get; } = Make("block", new() { Radius = 0.13f },
        ColorSet.Blend("#FFE3C4", "#F7B6B0", "#5B3A8C", "#C2457F", "#F4734F", "#FFB84A"),
        ColorSet.Blend("#D6F1F2", "#B8D9F0", "#1F4E8C", "#2C8FB8", "#6BD1B4"),
        ColorSet.Blend("#F0E2FA", "#D4C6F2", "#35357D", "#7A4FC0", "#E58AD6"));

    public static BlockModelContainer Bubbly { get; } = Make("glass", new() { Radius = 0.26f, Gap = 0.01f },
        ColorSet.Blend("#FFEFF8", "#E2F1FF", "#F062B0", "#9A6BF2", "#3FB8F0"),
        ColorSet.Blend("#EAFBF3", "#FFF6D9", "#20BFA0", "#9AD13F", "#F5B82E"),
        ColorSet.Blend("#FFF3E6", "#FFE2EA", "#FF9A3D", "#F5566E"));

    /// <summary>
    /// Takes the surface of Paper but not its form: the radius is 0.015 against 0.035, and the gap
    /// of 0.02 is the widest one set in this class.
    /// </summary>
    public static BlockModelContainer Cardboard { get; } = Make("paper", new() { Radius = 0.015f, Gap = 0.02f },
        ColorSet.Mixed("#E8F0F2", "#D5DEE0", "#C4935A", "#B5814A", "#D1A56E"),
        ColorSet.Layers("#F4EFE4", "#E2D8C4", "#B5814A", "#C4935A", "#C2604A", "#5E8FA3"),
        ColorSet.Mixed("#EDF2E6", "#D8E2CE", "#A87A4C", "#CDA875"));

    public static BlockModelContainer Peach { get; } = Make("balloon", new() { Radius = 0.18f },
        ColorSet.Blend("#F0F8E6", "#FFF0DC", "#F0665E", "#FF9466", "#FFBE6B"),
        ColorSet.Blend("#FFF4EC", "#FDE0E4", "#E8588A", "#FF8F7A"),
        ColorSet.Mixed("#E9F6F1", "#FFF3DA", "#FF9466", "#FFAB5E", "#F57B6B"));

    public static BlockModelContainer BlackLight { get; } = Make("neon", new() { Radius = 0.16f },
        ColorSet.Mixed("#2B0F5E", "#0C0422", "#B44DFF", "#7A5CFF", "#5CFF9D"),
        ColorSet.Blend("#1B0B4A", "#070318", "#7A5CFF", "#FF5CE1"),
        ColorSet.Mixed("#240A45", "#090316", "#D6FF4D", "#B44DFF"));

    public static BlockModelContainer Coins { get; } = Make("coins", new() { Radius = 0.07f },
        ColorSet.Blend("#FDF3E6", "#EADCF2", "#3D2F7A", "#6A4FB8"),
        ColorSet.Blend("#E9EEFC", "#D9DDF5", "#2C3E9E", "#5663D6"),
        ColorSet.Blend("#EAF6EA", "#D5EBDD", "#1B6B4F", "#2F9E6B"));

    public static BlockModelContainer Keys { get; } = Make("keys", new() { Radius = 0.04f },
        ColorSet.Blend("#F3EDFC", "#E0D8F5", "#4B2F9E", "#8A4FD0"),
        ColorSet.Blend("#E8F2FB", "#D3E0F2", "#1F4488", "#2F7BCB"),
        ColorSet.Blend("#FCEEEA", "#F3D9D6", "#8E2434", "#CF4A45"));

    public static BlockModelContainer Jewels { get; } = Make("jewel", new() { Radius = 0.03f },
        ColorSet.Layers("#2A2050", "#110D28", "#E8336B", "#F59A23", "#1FBF8F", "#2F86F0"),
        ColorSet.Blend("#132B47", "#0A1226", "#2F62F0", "#1FC9D6"),
        ColorSet.Blend("#35173F", "#150A1E", "#8A3DF0", "#F03D9A"));

    public static BlockModelContainer Casket { get; } = Make("casket", new() { Radius = 0.05f },
        ColorSet.Mixed("#DDF1F5", "#F7EBCF", "#9A5A2B", "#834820"),
        ColorSet.Layers("#F7F0E4", "#E8D9C2", "#834820", "#A8382F", "#2F5E96"),
        ColorSet.Mixed("#E6F2E6", "#F2EBD0", "#A8382F", "#8C2F35"));

    public static BlockModelContainer Candy { get; } = Make("candy", new() { Radius = 0.16f },
        ColorSet.Layers("#FFF0F0", "#E2F6EE", "#EE4458", "#27AE86"),
        ColorSet.Layers("#FFF6E0", "#FFE0EC", "#F0508C", "#FF9433", "#8A62E0"),
        ColorSet.Mixed("#EAF4FF", "#FFE9EE", "#EE4458"));

    public static BlockModelContainer Wrapping { get; } = Make("wrapping", new() { Radius = 0.05f },
        ColorSet.Blend("#FFF0F6", "#FFDDE8", "#E0407F", "#FF85AE"),
        ColorSet.Layers("#FFF4EC", "#FBDDF0", "#F0609A", "#C06BE0", "#FF8C7A"),
        ColorSet.Blend("#F6EEFF", "#FFE3EE", "#B457C9", "#F56FA1"));

    public static BlockModelContainer Mosaic { get; } = Make("facets", new() { Radius = 0.03f },
        ColorSet.Blend("#E6F7F5", "#E4E4FB", "#14A39A", "#3F86E0", "#8A5CE0"),
        ColorSet.Layers("#FFF6E2", "#FBE0DA", "#D9456B", "#F08A33", "#2FA8A0"),
        ColorSet.Blend("#EEF8E4", "#D8EEF0", "#5CB040", "#1C9AA8"));

    /// <summary>
    /// Uses the surface of Wrapping with a radius of 0.2 against 0.05. The first set has five block
    /// colours, more than any other set here.
    /// </summary>
    public static BlockModelContainer Carnival { get; } = Make("wrapping", new() { Radius = 0.2f },
        ColorSet.Mixed("#FFF8E1", "#E1F1FF", "#F2564B", "#F5A81C", "#2FB583", "#3C8DF0", "#8E63E8"),
        ColorSet.Layers("#EAF9F1", "#FFEBDD", "#3C8DF0", "#2FB583", "#F5A81C", "#F2564B"),
        ColorSet.Mixed("#F4EEFF", "#FFF0DA", "#8E63E8", "#F0569B", "#F5A81C"));

    public static BlockModelContainer Water { get; } = Make("water", new() { Radius = 0.14f },
        ColorSet.Blend("#BDF0EE", "#6FBDE6", "#1659B0", "#1FB0C4"),
        ColorSet.Blend("#D2F5E6", "#7CCFD6", "#0F7F96", "#27BD9F"),
        ColorSet.Blend("#C9E6FF", "#8FA8F0", "#3A48B8", "#2F9BE0"));

    public static BlockModelContainer Autumn { get; } = Make("facets", new() { Radius = 0.07f },
        ColorSet.Blend("#FFF3DC", "#DCE8C8", "#B8431F", "#F07F28"),
        ColorSet.Layers("#FDF0E0", "#F2D6B8", "#7A4A32", "#D9572B", "#F0A02E"),
        ColorSet.Mixed("#EAF3E2", "#C9DDC0", "#E8702A", "#CC5424"));

    /// <summary>
    /// Mind the names: this look uses the surface stars, while the surface night belongs to
    /// NightSky. BlockSkins lists this one under the Id Somber.
    /// </summary>
    public static BlockModelContainer Night { get; } = Make("stars", new() { Radius = 0.1f },
        ColorSet.Blend("#2A2260", "#0F0C2E", "#3B3FB0", "#8A4FD0"),
        ColorSet.Blend("#12304F", "#0A1028", "#1F5FB0", "#5A55D6"),
        ColorSet.Blend("#40205A", "#150B2C", "#5A3AB0", "#C04F9A"));

    public static BlockModelContainer Marble { get; } = Make("marble", new() { Radius = 0.05f },
        ColorSet.Mixed("#F1F5F0", "#DCE5DE", "#2F8F78", "#26796B"),
        ColorSet.Mixed("#F8F0EE", "#EADBD9", "#C2606C", "#A94F63"),
        ColorSet.Mixed("#EEF1F8", "#D9DEEC", "#3F62B0", "#34508F"));

    public static BlockModelContainer Lava { get; } = Make("lava", new() { Radius = 0.09f },
        ColorSet.Blend("#3A1518", "#12080C", "#FF4A1C", "#FF9A1F"),
        ColorSet.Blend("#10283A", "#070D16", "#1FA8FF", "#3DF0E0"),
        ColorSet.Blend("#30123A", "#0F0716", "#FF3D7A", "#C44DFF"));

    public static BlockModelContainer Galaxy { get; } = Make("galaxy", new() { Radius = 0.07f },
        ColorSet.Blend("#221A54", "#090820", "#5C6BFF", "#B45CFF", "#FF6BC1"),
        ColorSet.Blend("#0E2A4A", "#060D1E", "#2E8BFF", "#35E0C8"),
        ColorSet.Blend("#35163F", "#0E0819", "#FF5C8A", "#FFA94D"));

    public static BlockModelContainer Fir { get; } = Make("snow", new() { Radius = 0.07f },
        ColorSet.Mixed("#DCEBF7", "#FBF1E6", "#17794F", "#1F9461"),
        ColorSet.Blend("#FBEDE6", "#F3D9D6", "#0F6647", "#3DAA6E"),
        ColorSet.Layers("#E1E9FA", "#F6F4FB", "#7A4A2B", "#17794F", "#1F9461", "#3DAA6E"));

    /// <summary>
    /// Red stands twice in the third set, so it holds two of the three entries and green one.
    /// Dropping the repeat as a duplicate would leave them even.
    /// </summary>
    public static BlockModelContainer CandyCane { get; } = Make("cane", new() { Radius = 0.16f },
        ColorSet.Mixed("#E3F4EE", "#FBEFE9", "#E5333B", "#D42436"),
        ColorSet.Layers("#FFF3E6", "#FBE0DC", "#E5333B", "#1F9E66"),
        ColorSet.Mixed("#E6EEFB", "#F9F0F4", "#E5333B", "#1F9E66", "#E5333B"));

    public static BlockModelContainer Ruby { get; } = Make("jewel", new() { Radius = 0.05f },
        ColorSet.Blend("#45163A", "#1C0A1E", "#D6184F", "#FF6FA3"),
        ColorSet.Mixed("#3B1230", "#170818", "#F02D5E", "#FF8FB8"),
        ColorSet.Blend("#351647", "#140A22", "#B02DD6", "#FF4F7B"));

    public static BlockModelContainer Sweetheart { get; } = Make("hearts", new() { Radius = 0.13f },
        ColorSet.Blend("#FFF0F3", "#FFD9E4", "#E8335F", "#FF7FAB"),
        ColorSet.Layers("#FFF4EA", "#FFE0E0", "#F0506E", "#FF8F7A", "#E865B0"),
        ColorSet.Blend("#F7EEFF", "#FFE0F0", "#A35CE0", "#F55C9E"));

    public static BlockModelContainer Chocolate { get; } = Make("balloon", new() { Radius = 0.1f },
        ColorSet.Mixed("#FFF3D9", "#FBDDE6", "#6B3A22", "#8A5230", "#7A4428"),
        ColorSet.Layers("#E9F7E6", "#FFF3D1", "#5A2F1C", "#8A5230", "#B9804F"),
        ColorSet.Mixed("#EAF0FD", "#F7E6F5", "#5A2F1C", "#A8693C"));

    public static BlockModelContainer PaintedEgg { get; } = Make("painted", new() { Radius = 0.25f, Gap = 0.01f },
        ColorSet.Layers("#EFFAE3", "#FFF6D6", "#F573A3", "#F5A83D", "#4FC49A", "#5CA8F5"),
        ColorSet.Mixed("#FFF3E6", "#FDE3EE", "#9C7CF0", "#F573A3", "#4FBFD6"),
        ColorSet.Blend("#E6F5FD", "#EDF9E3", "#3FB57A", "#F5B53D"));

    public static BlockModelContainer Moonstone { get; } = Make("glass", new() { Radius = 0.18f },
        ColorSet.Blend("#1B2B52", "#0B1028", "#4F9BD6", "#7FB8D9"),
        ColorSet.Blend("#16305A", "#0A1230", "#4FA8D6", "#8F9CF5"),
        ColorSet.Blend("#33205C", "#130C2B", "#8F6FE0", "#D68FD6"));

    public static BlockModelContainer NightSky { get; } = Make("night", new() { Radius = 0.08f },
        ColorSet.Blend("#2B2360", "#0E0B28", "#3435A8", "#6B45C9"),
        ColorSet.Blend("#142C54", "#080F26", "#1F4FA8", "#2F86C4"),
        ColorSet.Blend("#381C52", "#120A24", "#4F2FA0", "#A33FA8"));

    /// <summary>
    /// Makes a new material before the colour is written to it, so the engraving of one metal does
    /// not end up on another. The hex text becomes a Color whose three channels fill the first
    /// places of the number, and the fourth is fixed at 1. For Gold, #5A2E08 means red 90, green 46
    /// and blue 8 of 255. The single colour set also decides the theme.
    /// </summary>
    static BlockModelContainer Metal(string engraving, string top, string bottom, params string[] colors)
    {
        var material = new Material("metal");
        var color = Color.Hex(engraving);
        material.Numbers["engraving"] = new(color.R, color.G, color.B, 1);
        return Make(material, edged, ColorSet.Mixed(top, bottom, colors));
    }

    /// <summary>
    /// Starts a new Material at each call, so two looks with the same surface name do not share one
    /// object. Bodies and theme are left to the other overload.
    /// </summary>
    static BlockModelContainer Make(string surface, BlockForm form, params ColorSet[] colors) => Make(new Material(surface), form, colors);

    /// <summary>
    /// The bodies of a look share one material and one form and differ by kind, so
    /// PlainBlocks.Kinds sets which blocks a skin covers and their order in Models. At least one
    /// colour set is needed, as the theme reads colors[0] and would throw on an empty array. Only
    /// the green channel of its background counts: below 0.4 is dark, 0.4 itself is not. A green of
    /// 38 in hex, as in Silver, is 56 of 255, about 0.22, and gives DarkSkin.
    /// ApplySkinUiThemeSystem tests camera backgrounds in another way, with each channel under 0.5.
    /// </summary>
    static BlockModelContainer Make(Material material, BlockForm form, params ColorSet[] colors) => new()
    {
        Models = [.. PlainBlocks.Kinds.Select(kind => BlockBodies.Colored(kind, material, form))],
        ColorSets = colors,
        UiTheme = colors[0].BackgroundColor.G < 0.4f ? UiThemeId.DarkSkin : UiThemeId.Default,
    };
}
