using System.Collections;
using System.Reflection;
using Dravik.Composition;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Entities;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class NamedThingTests
{
    static readonly Assembly code = typeof(Assets).Assembly;

    /// <summary>Also those on roads that no other test takes.</summary>
    [Fact]
    public void Every_view_picture_sound_and_text_that_code_or_a_configuration_names_is_shipped()
    {
        using var game = GameHost.Start(new() { Level = 40, With = FeatureSwitches.All }).Play();
        var flow = new StringFlow(code);
        var lookUp = typeof(Localization).GetProperty("Item")!.GetMethod!;
        flow.StopAt(lookUp);
        var clips = new List<AudioClip>();
        Gather(GameHost.Contexts.allContexts.SelectMany(EntitiesOf).SelectMany(entity => entity.GetComponents()), flow, clips);
        var texts = GameHost.Contexts.app.localization.value.Keys.ToHashSet();

        var views = flow.Reaching(typeof(Blueprints).GetMethod(nameof(Blueprints.Find))!);
        var pictures = flow.Reaching(typeof(Picture).GetMethod(nameof(Picture.Find))!);
        var keys = flow.Reaching(lookUp);
        var sounds = flow.Reaching(typeof(AudioClip).GetConstructor([typeof(string)])!).Union(clips.Select(clip => clip.Name)).ToHashSet();
        File.WriteAllLines("/tmp/p2names.txt", [.. views.Select(v => "view " + v), .. pictures.Select(v => "pic " + v), .. keys.Select(v => "text " + v), .. sounds.Select(v => "snd " + v)]);

        string[] faults =
        [
            .. Missing("view", views, name => Assets.Find(name) != null),
            .. Missing("picture", pictures, name => Picture.Find(name) != null),
            .. Missing("text", keys, texts.Contains),
            .. Missing("sound", sounds, name => Content.Exists($"sounds/{name}")),
        ];
        Assert.True(faults is [], string.Join('\n', faults));
    }

    static IEnumerable<Entity> EntitiesOf(Context context) => (IEnumerable<Entity>)((dynamic)context).GetEntities();

    static IEnumerable<string> Missing(string kind, IEnumerable<string> names, Func<string, bool> exists) =>
        names.Where(name => name != "" && !exists(name)).Order().Select(name => $"There is no {kind} \"{name}\"");

    /// <summary>What the configurations and catalogues hold.</summary>
    static void Gather(IEnumerable<object> roots, StringFlow flow, List<AudioClip> clips)
    {
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var root in roots) Visit(root, null);

        void Visit(object? value, FieldInfo? holder)
        {
            if (value is string text) flow.Add(holder!, text);
            else if (value is null or Component or Entity || !seen.Add(value)) return;
            else if (value is AudioClip clip) clips.Add(clip);
            else if (value is ICollection items)
                foreach (var item in (items as IDictionary)?.Values ?? items) Visit(item, holder);
            else
                for (var type = value.GetType(); type?.Assembly == code && !type.IsEnum; type = type.BaseType)
                    foreach (var field in type.GetFields(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
                        Visit(field.GetValue(value), field);
        }
    }
}
