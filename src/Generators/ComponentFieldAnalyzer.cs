/*
 * Warns where code assigns to a component's field directly. The compiler calls Check for each
 * field reference; it passes over static fields and object initializers, asks IsWritten whether
 * the reference is a write, and reports if the field's declaring type implements IComponent.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Dravik.Generators;

/// <summary>A component that is written to in place changes unheard: no system wakes, no view listens, nothing is stored.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ComponentFieldAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor rule = new(
        "DRV002", "A component's field is written to in place", "Nobody hears of this change to {0}.{1}: use the entity's or context's Replace…", "Entities",
        DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    public override void Initialize(AnalysisContext context)
    {
        // Generated code is not examined, so writes in it bring no warning.
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        // Check may run on several threads at once, so keep it and IsWritten free of shared
        // mutable state.
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(Check, OperationKind.FieldReference);
    }

    static void Check(OperationAnalysisContext context)
    {
        var reference = (IFieldReferenceOperation)context.Operation;
        // An object initializer fills a component that nobody has yet.
        if (reference.Instance is null or IInstanceReferenceOperation { ReferenceKind: InstanceReferenceKind.ImplicitReceiver }) return;
        if (!IsWritten(reference)) return;
        var component = reference.Field.ContainingType;
        if (component.AllInterfaces.Any(contract => contract.ToDisplayString() == "Dravik.Engine.Entities.IComponent"))
            context.ReportDiagnostic(Diagnostic.Create(rule, reference.Syntax.GetLocation(), component.Name, reference.Field.Name));
    }

    /// <summary>
    /// Looks at what encloses the reference, and climbs on through tuples and struct members. In
    /// c.Position.X = 1 with a struct Position, the reference to Position has X as its parent, and
    /// X is the assignment's target, so Position counts as written. Were Position a class, only the
    /// object it points to would change, and the answer is false.
    /// </summary>
    static bool IsWritten(IOperation place) => place.Parent switch
    {
        IAssignmentOperation assignment => assignment.Target == place,
        IIncrementOrDecrementOperation => true,
        IArgumentOperation { Parameter.RefKind: RefKind.Ref or RefKind.Out } => true,
        IVariableInitializerOperation { Parent: IVariableDeclaratorOperation { Symbol.RefKind: RefKind.Ref } } => true,
        // A target among several, or a part of a value.
        ITupleOperation tuple => IsWritten(tuple),
        IMemberReferenceOperation { Instance.Type.IsValueType: true } part => IsWritten(part),
        _ => false,
    };
}
