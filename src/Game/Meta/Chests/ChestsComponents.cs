namespace Dravik.Meta.Chests;

/// <summary>The level that was completed last on the main track ends with chests.</summary>
[Game, SingleInstance]
public sealed class ChestReadyComponent : IComponent;
