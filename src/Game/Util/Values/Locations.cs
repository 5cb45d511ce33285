/*
 * Names sides of two axes; Opposite turns Bottom into Top and whatever else into Bottom.
 */
namespace Dravik.Util.Values;

public enum HorizontalLocation { Left, Right }

public enum VerticalLocation { Top, Bottom }

public static class VerticalLocationExtensions
{
    public static VerticalLocation Opposite(this VerticalLocation location) =>
        location == VerticalLocation.Bottom ? VerticalLocation.Top : VerticalLocation.Bottom;
}
