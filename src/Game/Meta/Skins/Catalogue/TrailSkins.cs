/*
 * Lists the trail skins and builds in code what a block leaves behind it. Apart from the first,
 * which uses PlainBlocks.Trail, each entry of All holds a Blueprint made by Trail: on each build
 * it creates an empty root and hands it to a function that hangs ribbons and spark emitters below
 * it. Ribbon adds a TrailRenderer that narrows and fades; Sparks adds an emitter together with a
 * TrailSparks, which plays it when enabled. The block's colour reaches only emitters created
 * without colours of their own, through TrailSparks.SetColor.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Skins.Catalogue;

static class TrailSkins
{
    static readonly Picture glow = new GlowPicture();
    /// <summary>
    /// Size factors over the life. twinkle peaks at 20 % and at 70 % with a dip to 0.4 between, so
    /// a star flashes twice before it is gone.
    /// </summary>
    static readonly Curve shrink = Curve.Line(0, 1, 1, 0.2f), grow = Curve.Line(0, 0.5f, 1, 1.6f),
        twinkle = new(new(0, 0), new(0.2f, 1), new(0.5f, 0.4f), new(0.7f, 1), new(1, 0));

    public static IReadOnlyList<TrailSkinData> All { get; } =
    [
        new()
        {
            Id = "Trails.Trail1", TrailAsset = PlainBlocks.Trail, Icon = Find("TrailClassic"),
            UnlockType = SkinUnlockType.Money, UnlockedByDefault = true,
        },
        new() { Id = "Trails.Trail2", TrailAsset = Ribbons, Icon = Find("TrailRibbon"), UnlockType = SkinUnlockType.Money, UnlockOrder = 1 },
        new() { Id = "Trails.Trail6", TrailAsset = Bubbles, Icon = Find("TrailBubbles"), UnlockType = SkinUnlockType.Money, UnlockOrder = 2 },
        new() { Id = "Trails.Trail8", TrailAsset = Petals, Icon = Find("TrailPetals"), UnlockType = SkinUnlockType.Money, UnlockOrder = 3 },
        new() { Id = "Trails.Trail3", TrailAsset = Rainbow, Icon = Find("TrailRainbow"), UnlockType = SkinUnlockType.Buy, UnlockOrder = 500 },
        new() { Id = "Trails.Trail7", TrailAsset = Stardust, Icon = Find("TrailStardust"), UnlockType = SkinUnlockType.Progress, UnlockOrder = 4 },
        new() { Id = "Trails.Trail4", TrailAsset = Smoke, Icon = Find("TrailSmoke"), UnlockType = SkinUnlockType.Level, UnlockOrder = 20 },
        new() { Id = "Trails.Trail5", TrailAsset = Fire, Icon = Find("TrailFire"), UnlockType = SkinUnlockType.Level, UnlockOrder = 40 },
        new() { Id = "Trails.Trail9", TrailAsset = Comet, Icon = Find("TrailComet"), UnlockType = SkinUnlockType.Rewarded, UnlockOrder = 1 },
        new()
        {
            Id = "Christmas22.Snowflakes", LocalizedName = SkinPages.Seasonal + "Christmas22.Snowflakes",
            TrailAsset = Strewn("Flake", "#FFFFFF", "#A9D8F8", "#6DB6F0"), Icon = Find("TrailSnowflakes"), UnlockType = SkinUnlockType.Xmas2022,
        },
        new()
        {
            Id = "Valentine23.Rose", LocalizedName = SkinPages.Seasonal + "Valentine23.Rose",
            TrailAsset = Strewn("Petal", "#E8234F", "#C4143C", "#FF5C7C"), Icon = Find("TrailRoses"), UnlockType = SkinUnlockType.Valentine2023,
        },
        new()
        {
            Id = "Easter23.EasterLeaves", LocalizedName = SkinPages.Seasonal + "Easter23.EasterLeaves",
            TrailAsset = Strewn("Petal", "#6FCF6B", "#A9DE5E", "#3FB57A"), Icon = Find("TrailLeaves"), UnlockType = SkinUnlockType.Easter2023,
        },
        new()
        {
            Id = "vad.blue.fog", LocalizedName = SkinPages.Seasonal + "vad.blue.fog",
            TrailAsset = Puffs("Fog", "#6F96FF", "#A9C8FF", "#8F7FF5"), Icon = Find("TrailFog"), UnlockType = SkinUnlockType.Vad,
        },
    ];

    /// <summary>
    /// The three places differ in both x and y, so the ribbons stay apart whether the block moves
    /// sideways or up and down.
    /// </summary>
    static Blueprint Ribbons => Trail("Ribbons", trail =>
    {
        Ribbon(trail, 0.6f, 0.16f, "#FF7A6B", new(0.28f, 0.28f, 0));
        Ribbon(trail, 0.45f, 0.16f, "#FFC43C", new(-0.28f, 0.05f, 0));
        Ribbon(trail, 0.6f, 0.16f, "#58C4A0", new(0.05f, -0.28f, 0));
    });

    static Blueprint Rainbow => Trail("Rainbow", trail =>
    {
        string[] colors = ["#FF6B5E", "#FF9F40", "#FFD23F", "#5CCB8A", "#4F9DF5", "#9478F0"];
        // Places run from 0.3 down to -0.3 in steps of 0.12 on a diagonal, so the stripes lie side
        // by side in a horizontal and a vertical move alike. At 0.14 wide, neighbours overlap by
        // 0.02 there. A seventh colour would land at -0.42 and put the trail off centre.
        for (var i = 0; i < colors.Length; i++) Ribbon(trail, 0.7f, 0.14f, colors[i], new Vector3(1, 1, 0) * (0.3f - i * 0.12f));
    });

    static Blueprint Comet => Trail("Comet", trail =>
    {
        // A wide, faint ribbon is the glow around a narrower, stronger core, which is also
        // shorter: 0.5 s against 0.7.
        Ribbon(trail, 0.7f, 0.9f, "#5FD3FF", default, 0.45f);
        Ribbon(trail, 0.5f, 0.4f, "#FFFFFF", default);
        var sparks = Sparks(trail, glow, "#FFFFFF", "#9BE6FF", "#5FD3FF");
        sparks.PerSecond = 70;
        sparks.Life = new(0.3f, 0.8f);
        sparks.Size = new(0.1f, 0.28f);
        sparks.Speed = new(0.2f, 1.1f);
        sparks.SizeOverLife = shrink;
    });

    static Blueprint Fire => Trail("Fire", trail =>
    {
        var flames = Sparks(trail, glow, "#FFD34D", "#FF9A2E", "#FF5A36", "#FF7A2E");
        // With a life of at most 0.65 s, up to about 71 flames are alive at once, and the embers
        // add up to 30, for each trail.
        flames.PerSecond = 110;
        flames.Life = new(0.3f, 0.65f);
        flames.Size = new(0.6f, 1);
        flames.Speed = new(0.1f, 0.8f);
        flames.SizeOverLife = shrink;
        (flames.Area, flames.Gravity) = (new(0.25f), -2);
        var embers = Sparks(trail, glow, "#FFE08A", "#FFB347");
        embers.PerSecond = 30;
        embers.Life = new(0.5f, 1);
        embers.Size = new(0.08f, 0.16f);
        embers.Speed = new(0.5f, 1.6f);
        embers.Gravity = -2.5f;
    });

    static Blueprint Smoke => Puffs("Smoke", "#DDDAEA", "#F1EFF8", "#CBC7DE");

    /// <summary>
    /// Shared by Smoke and the fog skin. A puff of size 1 grows from 0.5 to 1.6 while its alpha
    /// falls from 0.75 to 0, so it thins out as it spreads.
    /// </summary>
    static Blueprint Puffs(string name, params string[] colors) => Trail(name, trail =>
    {
        var puffs = Sparks(trail, glow, colors);
        puffs.PerSecond = 45;
        puffs.Life = new(0.6f, 1.1f);
        puffs.Size = new(0.7f, 1.1f);
        puffs.Speed = new(0.05f, 0.4f);
        puffs.SizeOverLife = grow;
        (puffs.Area, puffs.Gravity, puffs.AlphaOverLife) = (new(0.2f), -0.6f, Curve.Line(0, 0.75f, 1, 0));
    });

    static Blueprint Bubbles => Trail("Bubbles", trail =>
    {
        // No colours are given, so the bubbles take the block's through SetColor.
        var bubbles = Sparks(trail, Find("Bubble"));
        bubbles.PerSecond = 32;
        bubbles.Life = new(0.6f, 1.3f);
        bubbles.Size = new(0.16f, 0.5f);
        bubbles.Speed = new(0.1f, 0.7f);
        bubbles.Gravity = -0.9f;
        (bubbles.Area, bubbles.AlphaOverLife) = (new(0.3f), new(new(0, 0.9f), new(0.8f, 0.9f), new(1, 0)));
    });

    static Blueprint Petals => Strewn("Petal", "#FF9FC0", "#FFC3D8", "#FF7FAB", "#FFE3EC");

    /// <summary>
    /// Needs at least one colour: the name reads colors[0] as soon as this is called, which for the
    /// skins above is while All is being initialised. The colour tells apart the three trails that
    /// share one picture, such as "Petal #E8234F" and "Petal #6FCF6B".
    /// </summary>
    static Blueprint Strewn(string picture, params string[] colors) => Trail($"{picture} {colors[0]}", trail =>
    {
        var petals = Sparks(trail, Find(picture), colors);
        petals.PerSecond = 36;
        petals.Life = new(0.8f, 1.5f);
        petals.Size = new(0.2f, 0.36f);
        petals.Speed = new(0.2f, 0.9f);
        petals.Gravity = 0.9f;
        (petals.Area, petals.Spin, petals.AlphaOverLife) = (new(0.3f), new(80, 260), new(new(0, 1), new(0.7f, 1), new(1, 0)));
    });

    static Blueprint Stardust => Trail("Stardust", trail =>
    {
        Ribbon(trail, 0.4f, 0.35f, "#FFE9A8", default, 0.5f);
        var stars = Sparks(trail, Find("StarFull"), "#FFC43C", "#FFE08A", "#FFD25E");
        stars.PerSecond = 42;
        stars.Life = new(0.6f, 1.2f);
        stars.Size = new(0.16f, 0.36f);
        stars.Speed = new(0.1f, 0.7f);
        // Ends at size zero, which is why alpha can stay at 1 throughout.
        stars.SizeOverLife = twinkle;
        (stars.Area, stars.AlphaOverLife) = (new(0.3f), Curve.Constant(1));
    });

    static Picture Find(string name) => Picture.Find(name)!;

    static Blueprint Trail(string name, Action<Transform> author) => new(name, () =>
    {
        var trail = new SceneObject(name);
        author(trail.Transform);
        return trail;
    });

    static void Ribbon(Transform trail, float seconds, float width, string color, Vector3 place, float alpha = 0.9f)
    {
        var ribbon = new SceneObject("Ribbon", trail).Add<TrailRenderer>();
        ribbon.Transform.LocalPosition = place;
        ribbon.Seconds = seconds;
        // Narrows to a fifth: a width of 0.16 ends at 0.032.
        ribbon.Width = Curve.Line(0, width, 1, width * 0.2f);
        ribbon.Colors = Gradient.Between(Color.Hex(color).WithAlpha(alpha), Color.Hex(color).WithAlpha(0));
    }

    /// <param name="colors">None takes the block's.</param>
    static ParticleEmitter Sparks(Transform trail, Picture picture, params string[] colors)
    {
        var emitter = new SceneObject("Sparks", trail).Add<ParticleEmitter>();
        emitter.Picture = picture;
        // TrailSparks plays the emitter in OnEnabled instead, so it can start again each time.
        emitter.PlaysAtStart = false;
        // Gives the emission no practical end of its own.
        emitter.Seconds = float.MaxValue;
        emitter.Spread = 180;
        emitter.Colors = [.. colors.Select(Color.Hex)];
        var sparks = emitter.SceneObject.Add<TrailSparks>();
        (sparks.Emitter, sparks.TakesColor) = (emitter, colors.Length == 0);
        return emitter;
    }
}

/// <summary>Fly off a block for as long as it moves, each time it does.</summary>
public sealed class TrailSparks : Component, IColorableBlock
{
    /// <summary>
    /// Has to be set before SetColor or OnEnabled uses it; Sparks assigns the emitter on the same
    /// scene object.
    /// </summary>
    public ParticleEmitter Emitter;
    public bool TakesColor;

    public void SetColor(Color color)
    {
        // Emitters with listed colours ignore the block's. For the others the second colour goes
        // 40 % of the way to white: a channel of 0.5 becomes 0.7.
        if (TakesColor) Emitter.Colors = [color, Color.Lerp(color, Color.White, 0.4f)];
    }

    protected override void OnEnabled() => Emitter.Play();
}
