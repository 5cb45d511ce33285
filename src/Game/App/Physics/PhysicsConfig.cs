namespace Dravik.App.Physics;

/// <summary>Which way things fall, and how fast.</summary>
public sealed class PhysicsConfig;
