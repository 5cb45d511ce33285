using Dravik.Engine.Drawing;

namespace Dravik.Meta.Events.Goals;

/// <param name="Color">Of the tile under the icon, and of the bar.</param>
public sealed record GoalIcon(GoalType Goal, Picture? Icon, Color Color);
