/*
 * Reads the tile colour from the skin configuration once, on start, and writes it to Image.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Meta.Skins.Selector;

/// <summary>Gives a tile its configured colour.</summary>
public sealed class BackgroundView : Component
{
    public Image Image;

    protected override void OnStarted() => Image.Color = Contexts.sharedInstance.config.skin.TileBackgroundColor;
}
