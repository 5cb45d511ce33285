using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Views;

/// <summary>The parts that the views of a pass have in common.</summary>
static class SeasonParts
{
    const double UrgentBoosterSeconds = 30 * 60;

    static readonly CountdownFormat hoursAndMinutes = new(left => $"{left.Hours:00}:{left.Minutes:00}h", _ => 60);
    static readonly Curve comeAndGo = new(new CurveKey(0, 0), new CurveKey(0.15f, 0.22f), new CurveKey(0.85f, 0.22f), new CurveKey(1, 0));

    public static Color Shade { get; } = Color.Hex("#1C184088");

    /// <summary>Gives a stage the season's light and motif.</summary>
    public static BattlePassBinding SeasonStage(this Box stage)
    {
        var season = stage.Whole.SceneObject.Add<BattlePassBinding>();
        var (backdrop, glow) = (stage.Backdrop("Backdrop"), stage.Backdrop("Glow"));
        season.Dress(pass => (backdrop.Color, glow.Color) = (pass.Config.Theme.Color.Deep(), pass.Config.Theme.Color));
        stage.Drift(season).Transform.PlaceBefore(stage.Rect);
        return season;
    }

    public static BattlePassBinding SeasonScreen(this Box screen)
    {
        var season = screen.Whole.SceneObject.Add<BattlePassBinding>();
        var backdrop = screen.Backdrop("Background");
        season.Dress(pass => backdrop.Picture = Build.Backdrop(pass.Config.Theme.Color));
        screen.Drift(season).Transform.PlaceBefore(screen.Rect);
        return season;
    }

    public static UiImage Token(this Box box, BattlePassBinding season, float size)
    {
        var token = box.Picture((Picture?)null, size).Named("Token");
        season.Dress(pass => token.Sprite = pass.Config.Theme.ThemeCurrencySprite);
        return token;
    }

    /// <summary>The token on a disc that sets it off from white.</summary>
    public static UiImage TokenDisc(this Box box, BattlePassBinding season, float size)
    {
        var area = box.Area(size, size);
        var disc = area.Layer("Disc", Shapes.Pill);
        season.Dress(pass => disc.Color = Color.Lerp(pass.Config.Theme.Color.Deep(), pass.Config.Theme.Color, 0.15f));
        return area.Token(season, size * 0.72f).At(0.5f, 0.5f);
    }

    public static UiLabel Naming(this UiLabel label, BattlePassBinding season)
    {
        season.Dress(pass => label.LocalizeTextKey = pass.Config.Theme.TitleKey);
        return label;
    }

    /// <summary>The tag tells how long the pass still runs, and turns red towards the end.</summary>
    public static Tag CountingPass(this Tag tag, BattlePassBinding season)
    {
        tag.Label.Counting(() => TimeSpan.FromSeconds(season.Pass?.SecondsLeft ?? 0), CountdownFormat.Padded).Sentence =
            (texts, time) => season.Pass is { isBattlePassActive: true } ? time : texts["BattlePass.EventEnded"];
        return tag.Urgent(season, pass => pass.isBattlePassActive && pass.SecondsLeft / 60 < pass.Config.CountdownMinutesTillUrgency);
    }

    /// <summary>The tag tells how long the booster still runs; without one, how long one would.</summary>
    public static Tag CountingBooster(this Tag tag, BattlePassBinding season)
    {
        tag.Label.Counting(() => TimeSpan.FromSeconds(season.Pass is { } pass ? Left(pass) : 0), hoursAndMinutes);
        return tag.Urgent(season, pass => Left(pass) <= UrgentBoosterSeconds);

        static double Left(BattlePassEntity pass) =>
            pass.hasBattlePassTokensBoosterCountdown ? pass.battlePassTokensBoosterCountdown.Value : pass.Config.TokensBoosterDurationSeconds;
    }

    /// <summary>The label tells what a booster multiplies by.</summary>
    public static void ShowBoosterFactor(this UiLabel label, BattlePassBinding season) =>
        season.Dress(pass => label.SetText(StaticText1.LowercaseCharacterXAndTheElement, pass.Config.TokensBoosterMultiplier));

    public static void ShowWhile(this BattlePassBinding season, Component part, Func<BattlePassEntity, bool> holds) =>
        season.Follow(pass => part.SceneObject.SetActive(holds(pass)));

    static Tag Urgent(this Tag tag, BattlePassBinding season, Func<BattlePassEntity, bool> holds)
    {
        var calm = tag.Color;
        season.Follow(pass =>
        {
            var color = holds(pass) ? Palette.Red : calm;
            if (tag.Color != color) tag.Color = color;
        });
        return tag;
    }

    static ParticleEmitter Drift(this Box box, BattlePassBinding season)
    {
        var drift = box.Whole.Add<ParticleEmitter>("Drift", 0, 0);
        drift.Rect.Stretch();
        drift.Transform.LocalRotation = Rotations.Euler(0, 0, 180);
        drift.Burst = 26;
        drift.PerSecond = 4;
        drift.Seconds = float.MaxValue;
        drift.Life = new(5, 9);
        drift.AlphaOverLife = comeAndGo;
        drift.Size = new(28, 76);
        drift.Speed = new(20, 60);
        drift.Spin = new(5, 30);
        drift.Spread = 25;
        (drift.InWorldSpace, drift.IgnoresTimeScale, drift.PlaysAtStart) = (false, true, false);
        season.Dress(pass =>
        {
            drift.Picture = pass.Config.Theme.Motif;
            drift.Stop(clear: true);
            drift.Play();
        });
        return drift;
    }

    static Image Backdrop(this Box box, string name) =>
        box.Whole.SceneObject.GetAllInChildren<Image>(includeInactive: true).First(image => image.SceneObject.Name == name);
}
