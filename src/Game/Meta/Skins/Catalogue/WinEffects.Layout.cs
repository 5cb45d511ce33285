using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Levels.End;
using Dravik.Ui.Blocks;

namespace Dravik.Meta.Skins.Catalogue;

/// <summary>What fills the window when a level is won. Lengths are canvas units: the screen is 1920 high.</summary>
static class WinEffectsLayout
{
    static readonly Picture glow = new GlowPicture(), spark = new RoundedPicture { Radius = 124 };
    static readonly Curve lastFade = new(new(0, 1), new(0.75f, 1), new(1, 0)), pop = new(new(0, 0), new(0.08f, 1), new(1, 1));

    /// <summary>Three rockets, and the bangs are in time with the sound.</summary>
    [Blueprint("WinFireworks")]
    static SceneObject Fireworks()
    {
        var whole = WinEffect.Build(duration: 4.5f);
        Rocket(new(0.25f, 0.66f), 0, "#FF5E4D", "#FF8A3D", "#FFC43C");
        Rocket(new(0.76f, 0.74f), 0.45f, "#2F86F0", "#35B8E8", "#7FD8FF");
        Rocket(new(0.52f, 0.82f), 0.8f, "#8A63F0", "#E65CC0", "#FF9FD6");
        return whole;

        void Rocket(Vector2 place, float start, params string[] colors)
        {
            const float Flight = 0.4f, Height = 900;
            var rocket = Add(whole, "Rocket", place, place, glow, colors[^1]);
            rocket.Rect.AnchoredPosition = new(0, -Height);
            (rocket.Delay, rocket.Burst, rocket.Speed, rocket.Spread) = (start, 14, new(Height / Flight * 0.8f, Height / Flight), 0);
            (rocket.Life, rocket.Size) = (Flight, new(16, 34));

            var flash = Add(whole, "Flash", place, place, glow, "#FFFFFF");
            (flash.Delay, flash.Burst, flash.Life, flash.Size, flash.Speed) = (start + Flight, 1, 0.2f, 700, 0);

            var stars = Add(whole, "Stars", place, place, spark, colors);
            (stars.Delay, stars.Burst, stars.Life, stars.Size) = (start + Flight, 150, new(1.1f, 2.2f), new(14, 32));
            (stars.Speed, stars.Spread, stars.Drag, stars.Gravity) = (new(800, 1900), 180, 0.93f, 170);
            (stars.SizeOverLife, stars.AlphaOverLife) = (Curve.Line(0, 1, 1, 0.25f), new(new(0, 1), new(0.6f, 1), new(1, 0)));
        }
    }

    [Blueprint("WinBubbles")]
    static SceneObject Bubbles()
    {
        var whole = WinEffect.Build(duration: 5);
        Rise(whole, "Bubble", new(50, 190), 46, "#4F9DF5", "#7FD1F5", "#9478F0", "#58C4A0", "#FF9FC0");
        return whole;
    }

    [Blueprint("WinHearts")]
    static SceneObject Hearts()
    {
        var whole = WinEffect.Build(duration: 5);
        Rise(whole, "HeartFull", new(44, 150), 46, "#FF6F7D", "#FF9FB0", "#FF5C8A", "#FFC0CF", "#C98BF0");
        return whole;
    }

    [Blueprint("WinStars")]
    static SceneObject Stars()
    {
        var whole = WinEffect.Build(duration: 5);
        var stars = Fall(whole, "StarFull", new(26, 84), 75, "#FFC43C", "#FFD874", "#FFE9AE", "#FFB01F");
        (stars.Speed, stars.Gravity, stars.Spin, stars.Life) = (new(250, 800), 420, new(40, 220), new(2.2f, 3));
        var dust = Fall(whole, "Twinkle", new(20, 60), 60, "#FFFFFF", "#FFE9AE");
        (dust.Speed, dust.Gravity, dust.Life) = (new(200, 700), 260, new(1.4f, 3));
        return whole;
    }

    [Blueprint("WinSnow")]
    static SceneObject Snow()
    {
        var whole = WinEffect.Build(duration: 6);
        var flakes = Fall(whole, "Flake", new(34, 92), 45, "#E8F5FD", "#A9D8F8", "#6DB6F0");
        (flakes.Speed, flakes.Gravity, flakes.Spread, flakes.Spin, flakes.Life) = (new(360, 760), 0, 16, new(10, 70), new(3, 4));
        return whole;
    }

    [Blueprint("WinGifts")]
    static SceneObject Gifts() => Shower("XmasGift", "#FFFFFF", "#FFD874");

    [Blueprint("WinLetters")]
    static SceneObject Letters() => Shower("LoveLetter", "#FF6F7D", "#FF9FB0");

    [Blueprint("WinEggs")]
    static SceneObject Eggs() => Shower("TokenEgg", "#7ED67A", "#FFB3CF");

    [Blueprint("WinFlowers")]
    static SceneObject Flowers() => Shower("TokenFlower", "#FFE9A8", "#A9B8FF");

    /// <summary>Pictures in their own colours tumble down through glitter.</summary>
    static SceneObject Shower(string picture, params string[] glitter)
    {
        var whole = WinEffect.Build(duration: 5.5f);
        var dust = Fall(whole, "Twinkle", new(20, 60), 50, glitter);
        (dust.Speed, dust.Gravity, dust.Life) = (new(200, 700), 260, new(1.4f, 3));
        var things = Fall(whole, picture, new(70, 140), 22, "#FFFFFF");
        (things.Speed, things.Gravity, things.Spin, things.Life) = (new(300, 700), 300, new(30, 140), new(2.4f, 3));
        return whole;
    }

    /// <summary>From below the lower edge.</summary>
    static ParticleEmitter Rise(Box whole, string picture, MinMax size, float perSecond, params string[] colors)
    {
        var emitter = Add(whole, picture, Vector2.Zero, Vector2.UnitX, Picture.Find(picture)!, colors);
        emitter.Rect.AnchoredPosition = new(0, -120);
        (emitter.Burst, emitter.PerSecond, emitter.Seconds, emitter.Life, emitter.Size) = (Wide(12), Wide(perSecond), 2.4f, new(1.6f, 2.8f), size);
        (emitter.Speed, emitter.Spread, emitter.Gravity, emitter.SizeOverLife) = (new(450, 1100), 9, -160, pop);
        return emitter;
    }

    /// <summary>From above the upper edge.</summary>
    static ParticleEmitter Fall(Box whole, string picture, MinMax size, float perSecond, params string[] colors)
    {
        var emitter = Add(whole, picture, Vector2.UnitY, Vector2.One, Picture.Find(picture)!, colors);
        emitter.Rect.AnchoredPosition = new(0, 80);
        emitter.Transform.LocalRotation = Rotations.Euler(0, 0, 180);
        (emitter.Burst, emitter.PerSecond, emitter.Seconds, emitter.Size, emitter.Spread) = (Wide(10), Wide(perSecond), 2.6f, size, 8);
        return emitter;
    }

    /// <summary>Wide windows need more of everything.</summary>
    static int Wide(float count) => (int)(count * Screen.Window.Width / Screen.Width);

    static ParticleEmitter Add(Box whole, string name, Vector2 anchorMin, Vector2 anchorMax, Picture picture, params string[] colors)
    {
        var emitter = whole.Add<ParticleEmitter>(name, 0, 0);
        (emitter.Rect.AnchorMin, emitter.Rect.AnchorMax) = (anchorMin, anchorMax);
        (emitter.Picture, emitter.Colors, emitter.AlphaOverLife) = (picture, [.. colors.Select(Color.Hex)], lastFade);
        return emitter;
    }
}
