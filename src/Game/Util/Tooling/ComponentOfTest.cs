using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Tooling;

/// <summary>Something for an editor to try its attributes on.</summary>
public sealed class ComponentOfTest : Component
{
    public SceneObject? Source { get; set; }

    [ComponentOf(nameof(Source))]
    public Image? Image { get; set; }

    [ChildComponentOf(nameof(Source))]
    public Image? ChildImage { get; set; }
}
