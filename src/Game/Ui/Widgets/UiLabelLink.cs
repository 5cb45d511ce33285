using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Engine.Web;

namespace Dravik.Ui.Widgets;

/// <summary>Opens the links in the text of its object.</summary>
public sealed class UiLabelLink : Component, IPointerClick
{
    /// <summary>The visible text is the address, not the link's id.</summary>
    public bool UseTextAsLink { get; set; }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (SceneObject.Get<TextLabel>()?.LinkAt(e.Position) is var (id, text)) WebAddress.Open(UseTextAsLink ? text : id);
    }
}
