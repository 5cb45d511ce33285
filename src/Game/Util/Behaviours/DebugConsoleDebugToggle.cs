using Dravik.Engine.Scene;

namespace Dravik.Util.Behaviours;

/// <summary>Marks the services' object of a developer's run.</summary>
public sealed class DebugConsoleDebugToggle : Component;
