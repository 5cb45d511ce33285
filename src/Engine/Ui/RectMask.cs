using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Cuts off what its children draw outside of its rectangle, and their input there.</summary>
public sealed class RectMask : Component;
