/*
 * Keeps the one set of window options, with its icon and ready surfaces.
 */
using Dravik.Engine.Hosts;

namespace Dravik.Composition;

public static class GameWindow
{
    public static WindowOptions Options { get; } = new("Dravik")
    {
        Icon = "Logo",
        ReadySurfaces = ["block", "sign", "plain", "gloss", "glowing"],
    };
}
