/*
 * Turns component declarations into one source file for each context. Initialize sets up a
 * pipeline per context: types that bear the attribute of the context are read into Component
 * values, collected, and paired with a flag saying whether this assembly declares
 * Dravik.Ecs.Contexts. Where the flag is set, Write reports doubled names and hands the remaining
 * components to ContextWriter.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;

namespace Dravik.Generators;

/// <summary>
/// Writes what follows from the declarations of the components: accessors, matchers, listeners,
/// event systems, cleanup systems and lookups, one file for each context.
/// </summary>
[Generator]
public sealed class ComponentGenerator : IIncrementalGenerator
{
    static readonly string[] contexts = ["App", "Audio", "BattlePass", "Config", "Game", "GameMode", "GameState", "Input"];

    static readonly DiagnosticDescriptor nameTaken = new("DRV001", "Component name taken",
        "The context {0} has two components with the name {1}", "Components", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext generator)
    {
        // Looks in the assembly being compiled and not in its references, so a project that only
        // refers to Dravik.Ecs.Contexts gets no output from here.
        var ownsContexts = generator.CompilationProvider.Select((compilation, _) => compilation.Assembly.GetTypeByMetadataName("Dravik.Ecs.Contexts") != null);
        foreach (var context in contexts)
        {
            var components = generator.SyntaxProvider.ForAttributeWithMetadataName($"Dravik.Ecs.{context}Attribute",
                static (_, _) => true,
                (found, _) => Component.Read((INamedTypeSymbol)found.TargetSymbol, context)).Collect();
            generator.RegisterSourceOutput(components.Combine(ownsContexts), (output, input) =>
            {
                if (input.Right)
                    Write(output, context, input.Left);
            });
        }
    }

    static void Write(SourceProductionContext output, string context, ImmutableArray<Component> components)
    {
        // Sorted by name, so that the written file does not depend on the order in which the
        // declarations were found.
        var byName = components.GroupBy(component => component.Name).OrderBy(group => group.Key, StringComparer.OrdinalIgnoreCase).ToList();
        foreach (var group in byName.Where(group => group.Count() > 1))
            output.ReportDiagnostic(Diagnostic.Create(nameTaken, Location.None, context, group.Key));
        // The file is written even after a clash, with the first component of each name, so DRV001
        // is not buried under errors about missing accessors.
        output.AddSource($"{context}.g.cs", new ContextWriter(context, [.. byName.Select(group => group.First())]).Write());
    }
}
