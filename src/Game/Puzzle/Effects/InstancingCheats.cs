using Dravik.Engine.Drawing;

namespace Dravik.Puzzle.Effects;

public sealed class InstancingCheats : IRovudezDebugOption
{
    /// <summary>Without it every mesh is drawn by a call of its own.</summary>
    public void ToggleInstancing() => MeshRenderer.IsInstancing = !MeshRenderer.IsInstancing;
}
