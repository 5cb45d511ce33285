/*
 * Checks that each name under which code or a configuration asks for a view, picture, text or
 * sound leads to something that exists. StringFlow finds which strings reach a given look-up
 * method, and Gather walks the loaded objects and adds the strings in their fields to that flow.
 * Missing then tries the names that arrive at each look-up and turns those without a result into
 * messages.
 */
using System.Collections;
using System.Reflection;
using Dravik.App.Config;
using Dravik.Composition;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Entities;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Meta.BattlePass.Seasons;
using Dravik.Meta.Currency;
using Dravik.Meta.Modes.Management;
using Dravik.Meta.Skins;
using Dravik.Puzzle.BlockSounds;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class NamedThingTests
{
    /// <summary>
    /// The assembly of the game. The flow is read from it, and Gather opens only objects whose
    /// types it declares.
    /// </summary>
    static readonly Assembly code = typeof(Assets).Assembly;

    /// <summary>Also those on roads that no other test takes.</summary>
    [Fact]
    public void Every_view_picture_sound_and_text_that_code_or_a_configuration_names_is_shipped()
    {
        // All features are switched on, so that their configurations are among the entities
        // gathered below.
        using var game = GameHost.Start(new() { Level = 40, With = FeatureSwitches.All }).Play();
        // An indexer goes by the name "Item" in reflection.
        var lookUp = typeof(Localization).GetProperty("Item")!.GetMethod!;

        // These have a fallback for a name that doesn't exist.
        var flow = new StringFlow(code, lookUp, typeof(SkinData).GetProperty(nameof(SkinData.LocalizedName))!.GetMethod!,
            typeof(FlyingParticleType).GetMethod(nameof(FlyingParticleType.GetLook))!);
        // Must come before the flow is asked below, because it adds the strings of the
        // configurations.
        var loaded = Gather(
        [
            .. GameHost.Contexts.allContexts.SelectMany(EntitiesOf).SelectMany(entity => entity.GetComponents()),
            .. Enumerable.Range(1, 3).Select(number => ConfigFile.Load<DravikSfxConfig>($"Dravik SfxConfig {number}")),
            ConfigFile.Load<GameModeConfig>("TestGameMode"),
            SeasonThemes.All,
        ], flow);
        var texts = GameHost.Contexts.app.localization.value.Keys.ToHashSet();

        var views = flow.Reaching(typeof(Blueprints).GetMethod(nameof(Blueprints.Find))!);
        var pictures = flow.Reaching(typeof(Picture).GetMethod(nameof(Picture.Find))!);
        // Keys held in marked properties of loaded objects are added, as they need not pass
        // through code that the flow can follow.
        var keys = flow.Reaching(lookUp).Union(loaded.SelectMany(MarkedKeys));
        var sounds = flow.Reaching(typeof(AudioClip).GetConstructor([typeof(string)])!).Union(loaded.OfType<AudioClip>().Select(clip => clip.Name));

        string[] faults =
        [
            .. Missing("view", views, name => Assets.Find(name) != null),
            .. Missing("picture", pictures, name => Picture.Find(name) != null),
            .. Missing("text", keys, texts.Contains),
            .. Missing("sound", sounds, name => Content.Exists($"sounds/{name}")),
        ];
        Assert.True(faults is [], string.Join('\n', faults));
    }

    /// <summary>
    /// GetEntities is looked up at run time on the context's own type, and its result is then read
    /// as plain entities.
    /// </summary>
    static IEnumerable<Entity> EntitiesOf(Context context) => (IEnumerable<Entity>)((dynamic)context).GetEntities();

    /// <summary>
    /// An empty name means that nothing is asked for. The rest are sorted, so that the message
    /// reads the same in each run.
    /// </summary>
    static IEnumerable<string> Missing(string kind, IEnumerable<string> names, Func<string, bool> exists) =>
        names.Where(name => name != "" && !exists(name)).Order().Select(name => $"There is no {kind} \"{name}\"");

    /// <summary>
    /// Properties without a value fall out, since OfType passes over null.
    /// </summary>
    static IEnumerable<string> MarkedKeys(object holder) =>
        holder.GetType().GetProperties().Where(property => property.IsDefined(typeof(LocalizedAttribute))).Select(property => property.GetValue(holder)).OfType<string>();

    /// <summary>All that the configurations and catalogues hold. Their strings join the flow.</summary>
    static HashSet<object> Gather(IEnumerable<object> roots, StringFlow flow)
    {
        // Compares by reference: loops come to an end, and two equal records are still both
        // visited.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var root in roots) Visit(root, null);
        return seen;

        // The holder is the field through which a value was reached, and items of a collection
        // keep the collection's field. Of a dictionary only the values are visited, not the keys.
        // Fields are read level by level up the base types, because reflection leaves out private
        // fields of a base, and the climb ends at the first type of another assembly.
        void Visit(object? value, FieldInfo? holder)
        {
            // Strings are handled before the check for objects already seen, so one string held by
            // two fields is added for both. A root must not be a string itself, as it has no
            // field.
            if (value is string text) flow.Add(holder!, text);
            else if (value is null or Component or Entity || !seen.Add(value)) return;
            else if (value is ICollection items)
                foreach (var item in (items as IDictionary)?.Values ?? items) Visit(item, holder);
            else
                for (var type = value.GetType(); type?.Assembly == code && !type.IsEnum; type = type.BaseType)
                    foreach (var field in type.GetFields(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
                        Visit(field.GetValue(value), field);
        }
    }
}
