/*
 * Reads a type's symbol and its attributes into a record of strings, flags and numbers that holds
 * on to no Roslyn symbol. Read is the way in: it finds the contexts, settles the name, then
 * gathers fields through ReadFields and events through ReadEvent. A type that implements
 * IComponent is described as it is. Another type is wrapped: it becomes the one field, named
 * value, of a component type named after it.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Dravik.Generators;

/// <summary>What the declaration of a component says, as plain values: equal declarations give equal objects.</summary>
sealed record Component(
    string Name,
    string Type,
    string? WrappedType,
    bool IsFirstContext,
    bool IsShared,
    bool IsSingle,
    string FlagPrefix,
    bool IsDestroyedAfterFrame,
    bool IsRemovedAfterFrame,
    Values<Field> Fields,
    Values<Event> Events)
{
    /// <summary>
    /// Types are written with global:: and with the question mark of nullable references, so the
    /// text means the same in whatever namespace it is put.
    /// </summary>
    static readonly SymbolDisplayFormat typeFormat = SymbolDisplayFormat.FullyQualifiedFormat
        .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    /// <summary>
    /// A wrapped type has its value field and so is never a flag.
    /// </summary>
    public bool IsFlag => Fields.Count == 0;

    public string Accessor => Text.Lower(Name);

    /// <summary>
    /// The symbol needs at least one context attribute, since contexts[0] throws on an empty list.
    /// </summary>
    public static Component Read(INamedTypeSymbol symbol, string context)
    {
        var isComponent = symbol.AllInterfaces.Any(type => type.Name == "IComponent" && type.ContainingNamespace.ToDisplayString() == "Dravik.Engine.Entities");
        var attributes = symbol.GetAttributes();
        // Only attributes directly derived from ContextAttribute count. Their order matters: with
        // two contexts, IsFirstContext is true for just the one listed first, while IsShared is
        // true for both.
        var contexts = attributes
            .Where(attribute => attribute.AttributeClass?.BaseType?.Name == "ContextAttribute")
            .Select(attribute => attribute.AttributeClass!.Name)
            .ToList();
        // A name given by attribute wins. Otherwise HealthComponent becomes Health if it
        // implements IComponent; a plain class of that name keeps it and gets the type
        // HealthComponentComponent.
        var name = Argument(attributes, "ComponentNameAttribute")
            ?? (isComponent && symbol.Name.EndsWith("Component") ? symbol.Name.Substring(0, symbol.Name.Length - "Component".Length) : symbol.Name);
        var type = symbol.ToDisplayString(typeFormat);
        return new Component(
            name,
            isComponent ? type : $"global::Dravik.Ecs.{name}Component",
            isComponent ? null : type,
            contexts[0] == context + "Attribute",
            contexts.Count > 1,
            Has(attributes, "SingleInstanceAttribute"),
            Argument(attributes, "FlagPrefixAttribute") ?? "is",
            Has(attributes, "DestroyAfterFrameAttribute"),
            Has(attributes, "RemoveAfterFrameAttribute"),
            new(isComponent ? ReadFields(symbol) : [new Field("value", type, Lookup.None)]),
            new(attributes.Select(ReadEvent).OfType<Event>()));
    }

    static bool Has(IEnumerable<AttributeData> attributes, string name) => attributes.Any(attribute => attribute.AttributeClass?.Name == name);

    /// <summary>
    /// Null if the attribute is absent or its first argument is no string, which lets callers fall
    /// back with ??. An attribute that is present must have a constructor argument.
    /// </summary>
    static string? Argument(IEnumerable<AttributeData> attributes, string name) =>
        attributes.FirstOrDefault(attribute => attribute.AttributeClass?.Name == name)?.ConstructorArguments[0].Value as string;

    /// <summary>
    /// Fields of base classes come before the type's own, as the recursion goes up to object first.
    /// Static, constant, readonly and non-public fields are left out, and so are properties.
    /// </summary>
    static IEnumerable<Field> ReadFields(INamedTypeSymbol? type)
    {
        if (type == null || type.SpecialType == SpecialType.System_Object)
            return [];
        return ReadFields(type.BaseType).Concat(type.GetMembers().OfType<IFieldSymbol>()
            .Where(field => field is { IsStatic: false, IsConst: false, IsReadOnly: false, DeclaredAccessibility: Accessibility.Public })
            .Select(field => new Field(field.Name, field.Type.ToDisplayString(typeFormat), ReadLookup(field))));
    }

    /// <summary>
    /// No mark gives None, a mark with Unique = true gives One, and a mark without it, or with
    /// false, gives Set.
    /// </summary>
    static Lookup ReadLookup(IFieldSymbol field)
    {
        var mark = field.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.Name == "IndexedAttribute");
        if (mark == null)
            return Lookup.None;
        return mark.NamedArguments.Any(argument => argument.Key == "Unique" && argument.Value.Value is true) ? Lookup.One : Lookup.Set;
    }

    /// <summary>
    /// Null for an attribute that is no event; OfType in Read drops those.
    /// </summary>
    static Event? ReadEvent(AttributeData attribute)
    {
        var name = attribute.AttributeClass?.Name;
        if (name is not ("SelfEventAttribute" or "AnyEventAttribute"))
            return null;
        var arguments = attribute.ConstructorArguments;
        // An enum argument arrives as its underlying number, hence the comparison with 1. The
        // second argument has to be an int, or the cast throws.
        return new Event(name == "AnyEventAttribute", arguments[0].Value is 1, (int)arguments[1].Value!);
    }
}

enum Lookup
{
    None,
    One,
    Set,
}

sealed record Field(string Name, string Type, Lookup Lookup)
{
    /// <summary>The parameter of a listener or a lookup.</summary>
    public string Parameter => Text.Lower(Name) is var name && name == "entity" ? "value" : name;

    public string NewParameter => "new" + char.ToUpperInvariant(Name[0]) + Name.Substring(1);
}

sealed record Event(bool IsAny, bool IsRemoved, int Priority);

static class Text
{
    public static string Lower(string name)
    {
        name = char.ToLowerInvariant(name[0]) + name.Substring(1);
        return SyntaxFacts.GetKeywordKind(name) == SyntaxKind.None ? name : "@" + name;
    }
}
