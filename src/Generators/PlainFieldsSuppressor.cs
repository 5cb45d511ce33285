/*
 * Silences CS8618 and CS0649 inside types whose fields get their values after construction. For
 * each reported diagnostic, ReportSuppressions finds the type declaration around it and asks
 * IsFilledLater whether that type is an entity component or derives from the scene's Component. If
 * so, it suppresses the diagnostic with the descriptor of the same id.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Dravik.Generators;

/// <summary>
/// The fields of components are filled by their accessors, those of scene behaviours by the layout that builds them:
/// the compiler need not ask for a value at construction.
/// </summary>
[DiagnosticAnalyzer(Microsoft.CodeAnalysis.LanguageNames.CSharp)]
public sealed class PlainFieldsSuppressor : DiagnosticSuppressor
{
    const string Reason = "Filled by accessors or by the layout";

    /// <summary>
    /// The compiler passes on only diagnostics with an id listed here, which is why the First
    /// lookup in ReportSuppressions finds its descriptor.
    /// </summary>
    static readonly ImmutableArray<SuppressionDescriptor> descriptors =
    [
        new("DRVS001", "CS8618", Reason),
        new("DRVS002", "CS0649", Reason),
    ];

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions => descriptors;

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var diagnostic in context.ReportedDiagnostics)
        {
            if (diagnostic.Location.SourceTree is not { } tree)
                continue;
            // Takes the innermost type around the place, so a nested type is judged by its own
            // bases and not by those of the type it stands in.
            var declaration = tree.GetRoot(context.CancellationToken).FindNode(diagnostic.Location.SourceSpan).FirstAncestorOrSelf<TypeDeclarationSyntax>();
            if (declaration != null
                && context.GetSemanticModel(tree).GetDeclaredSymbol(declaration, context.CancellationToken) is INamedTypeSymbol type
                && IsFilledLater(type))
                context.ReportSuppression(Suppression.Create(descriptors.First(descriptor => descriptor.SuppressedDiagnosticId == diagnostic.Id), diagnostic));
        }
    }

    static bool IsFilledLater(INamedTypeSymbol type)
    {
        // AllInterfaces holds inherited interfaces too, so a class derived from a component counts
        // as one.
        if (type.AllInterfaces.Any(contract => contract.ToDisplayString() == "Dravik.Engine.Entities.IComponent"))
            return true;
        for (var current = type.BaseType; current != null; current = current.BaseType)
        {
            if (current.ToDisplayString() == "Dravik.Engine.Scene.Component")
                return true;
        }
        return false;
    }
}
