/*
 * Contracts for creation that may fail: the direct forms return false, while the task forms, which
 * cannot have out parameters, put success into an Optional.
 */
using System.Diagnostics.CodeAnalysis;
using Dravik.Util.Values;

namespace Dravik.Util.Factories;

public interface IFactory<TCreation>
{
    bool TryCreate([MaybeNullWhen(false)] out TCreation creation);
}

public interface IFactory<in TDefinition, TCreation>
{
    bool TryCreate(TDefinition definition, [MaybeNullWhen(false)] out TCreation creation);
}

public interface ITaskFactory<TCreation>
{
    Task<Optional<TCreation>> TryCreate();
}

public interface ITaskFactory<in TDefinition, TCreation>
{
    Task<Optional<TCreation>> TryCreate(TDefinition definition);
}
