/*
 * Checks the shipped sounds, the playing of clips and the counters that follow a beat. Shipped
 * files are compared byte for byte with what the recipes make, and a reflective walk, `NamesIn`,
 * gathers the clip names used by configurations and themes to see that they exist. Playback is
 * observed through `Ears`, which records what is heard. The counters run without a host, on times
 * fed to them by `Beats`.
 */
using System.Collections;
using System.Reflection;
using Dravik.App.Audio;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Sound;
using Dravik.Puzzle.BlockSounds;
using Dravik.Tools.Sounds;
using Dravik.Ui.Themes;
using Xunit;

namespace Dravik.Tests.App;

public class SoundTests
{
    static AudioContext Audio => GameHost.Contexts.audio;

    [Fact]
    public void The_shipped_sounds_are_what_the_recipes_make_and_clean()
    {
        using var game = new GameHost();
        // Comparing the full sorted lists catches both a recipe without a shipped file and a file
        // without a recipe.
        Assert.Equal(Recipes.All.Select(recipe => "sounds/" + recipe.Name).Order(StringComparer.Ordinal), Content.Names("sounds"));
        Assert.All(Recipes.All, recipe =>
        {
            var made = recipe.Make();
            // Making a sound must give the same bytes each time, or this comparison would fail
            // without any change to a recipe.
            Assert.True(made.AsSpan().SequenceEqual(Content.Bytes("sounds/" + recipe.Name)), "Make the sounds anew");
            var report = Report.Of(made);
            Assert.Equal(0, report.Edge);
            Assert.InRange(report.Offset, 0, 1e-5);
            Assert.InRange(report.Peak, -20, -1);
            Assert.InRange(report.Brightness, 300, 4000);
            Assert.InRange(report.Seconds, 0.05, 3);
        });
    }

    [Fact]
    public void Every_sound_that_a_configuration_or_theme_names_is_shipped()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        var configurations = GameHost.Contexts.config.GetEntities().SelectMany(entity => entity.GetComponents());
        var names = NamesIn(configurations, []).Concat(NamesIn(ShippedThemes.All, [])).Distinct().ToList();
        // Guards the check below against passing emptily: if the walk found nothing, there would
        // be no name to fail.
        Assert.Contains("ButtonPress", names);
        Assert.All(names, name => Assert.True(Content.Exists("sounds/" + name), name));
    }

    [Fact]
    public void A_clip_is_heard_once_a_frame_and_not_while_muted()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        using var ears = new Ears();
        AudioClip press = new("ButtonPress"), soft = new("ButtonSoft");
        Audio.CreateAppAudio(press).AddVolume(0.3f);
        // This repeats a clip already asked for in the same frame, so it is dropped and the first
        // request's volume of 0.3 is the one heard.
        Audio.CreateAppAudio(press);
        Audio.CreateAppAudio(soft).AddPitch(1.2f);
        game.Frames();
        Assert.Equal([("ButtonPress", 0.3f), ("ButtonSoft", 1)], ears.Heard.Select(sound => (sound.Name, sound.Volume)));
        Assert.Equal(1.2f, Audio.appAudioSource.Value.Pitch);

        Audio.CreatePooledAudio(press);
        game.Frames();
        Assert.Single(Audio.GetGroup(AudioMatcher.PooledAudioSource));
        Audio.isMuted = true;
        // A request made while muted takes no source from the pool, so the count stays at the one
        // still playing "ButtonPress".
        Audio.CreatePooledAudio(soft);
        game.Frames();
        Assert.Single(Audio.GetGroup(AudioMatcher.PooledAudioSource));
        game.Seconds(1);
        Assert.Empty(Audio.GetGroup(AudioMatcher.PooledAudioSource));
        Audio.isMuted = false;
        game.Frames(2);
        // Two app sounds and one pooled sound make three. The request made while muted is lost and
        // isn't played late once the sound is back.
        Assert.Equal(3, ears.Heard.Count);
    }

    /// <summary>
    /// Beats are 0.5 apart here, so a sixteenth is 0.125. Forward it moves the first beat to 0.125;
    /// backward the beat at 0.5 moves to 0.375, and the one that would fall before zero is never
    /// heard.
    /// </summary>
    [Theory]
    [InlineData(BeatValue.None, false, "0 0.5 1 1.5")]
    [InlineData(BeatValue.SixteenthBeat, false, "0.125 0.625 1.125 1.625")]
    [InlineData(BeatValue.SixteenthBeat, true, "0.375 0.875 1.375 1.875")]
    public void A_counter_hears_the_beat(BeatValue offset, bool back, string beats)
    {
        var counter = new BeatCounter { BeatOffset = offset, NegativeBeatOffset = back };
        counter.Initialize(0);
        Assert.Equal(beats, Beats(counter.CheckBeat));
    }

    [Fact]
    public void A_pattern_repeats_its_notes()
    {
        // The notes last 0.5, 0.25 and 0.25, so beats fall at 0, 0.5 and 0.75, and the pattern
        // starts over at 1.
        var counter = new PatternCounter { BeatValues = [BeatValue.QuarterBeat, BeatValue.EighthBeat, BeatValue.EighthBeat] };
        counter.Initialize(0);
        Assert.Equal("0 0.5 0.75 1 1.5 1.75", Beats(counter.CheckBeat));
    }

    /// <summary>
    /// Asks the counter once for each eighth from 0 to 1.875, in rising order. Eighths are exact in
    /// binary, so no rounding blurs the comparison, and the invariant culture keeps the decimal
    /// point.
    /// </summary>
    static string Beats(Func<double, bool> check) => string.Join(' ', Enumerable.Range(0, 16).Select(i => i / 8.0).Where(check)
        .Select(time => time.ToString(System.Globalization.CultureInfo.InvariantCulture)));

    /// <summary>All clips that can be reached from an object of the game.</summary>
    static IEnumerable<string> NamesIn(object? value, HashSet<object> seen)
    {
        if (value is AudioClip clip) return [clip.Name];
        if (value is DravikAudioClip block) return [block.Name];
        // Strings have to be turned away before the next line, because a string is itself
        // enumerable and would be walked character by character.
        if (value is null or string or Delegate || value.GetType() is { IsPrimitive: true } or { IsEnum: true }) return [];
        if (value is IEnumerable items) return items.Cast<object?>().SelectMany(item => NamesIn(item, seen)).ToList();
        var type = value.GetType();
        // Only the game's own types are opened, which keeps the walk out of the runtime's
        // internals. Remembering visited objects ends cycles; structs are exempt because they are
        // boxed anew on each read and can't form a cycle by themselves.
        if (!type.FullName!.StartsWith("Dravik.", StringComparison.Ordinal) || !type.IsValueType && !seen.Add(value)) return [];
        // Non-public fields are included so that the backing fields of auto-properties are read as
        // well.
        return type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .SelectMany(field => NamesIn(field.GetValue(value), seen)).ToList();
    }
}
