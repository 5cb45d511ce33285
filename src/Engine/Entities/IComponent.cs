namespace Dravik.Engine.Entities;

/// <summary>
/// Data that an entity can carry. A component is a plain class with public fields; one without fields is a flag.
/// Its attributes say in which contexts it lives and which code the generator writes for it.
/// </summary>
public interface IComponent;
