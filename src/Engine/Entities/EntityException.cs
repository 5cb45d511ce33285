namespace Dravik.Engine.Entities;

/// <summary>A wrong use of the entity world, with a hint at the right one.</summary>
public class EntityException(string message, string hint) : Exception($"{message}\n{hint}")
{
    public string Hint { get; } = hint;
}
