using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Dravik.Engine.Assets;

/// <summary>
/// Finds types and methods in the tables of an assembly, and loads only what it finds. Asking for all of a game's types
/// would load thousands that this run never needs.
/// </summary>
public static class TypeIndex
{
    /// <summary>Those that are declared in the base's own assembly, at any depth, and not through a generic class.</summary>
    public static List<Type> SubclassesOf(Type root)
    {
        var tables = TablesOf(root.Assembly);
        return [.. tables.TypeDefinitions.Where(Derives).Select(type => root.Module.ResolveType(MetadataTokens.GetToken(type)))];

        bool Derives(TypeDefinitionHandle type) =>
            tables.GetTypeDefinition(type).BaseType is { IsNil: false, Kind: HandleKind.TypeDefinition } parent
            && (MetadataTokens.GetToken(parent) == root.MetadataToken || Derives((TypeDefinitionHandle)parent));
    }

    public static List<Type> TypesEndingIn(string ending, Assembly assembly)
    {
        var tables = TablesOf(assembly);
        return [.. tables.TypeDefinitions
            .Where(type => tables.GetString(tables.GetTypeDefinition(type).Name).EndsWith(ending, StringComparison.Ordinal))
            .Select(type => assembly.ManifestModule.ResolveType(MetadataTokens.GetToken(type)))];
    }

    /// <summary>The mark comes from another assembly.</summary>
    public static List<MethodInfo> MethodsMarked<TMark>(Assembly assembly) where TMark : Attribute
    {
        var tables = TablesOf(assembly);
        HashSet<int> marked = [];
        foreach (var handle in tables.CustomAttributes)
        {
            var mark = tables.GetCustomAttribute(handle);
            if (mark.Parent.Kind == HandleKind.MethodDefinition && IsOwn(mark.Constructor)) marked.Add(MetadataTokens.GetToken(mark.Parent));
        }
        return [.. marked.Select(token => (MethodInfo)assembly.ManifestModule.ResolveMethod(token)!)];

        bool IsOwn(EntityHandle constructor) =>
            constructor.Kind == HandleKind.MemberReference
            && tables.GetMemberReference((MemberReferenceHandle)constructor).Parent is { Kind: HandleKind.TypeReference } type
            && tables.StringComparer.Equals(tables.GetTypeReference((TypeReferenceHandle)type).Name, typeof(TMark).Name);
    }

    static unsafe MetadataReader TablesOf(Assembly assembly) =>
        assembly.TryGetRawMetadata(out var start, out var length) ? new(start, length) : throw new NotSupportedException($"{assembly} has no tables.");
}
