using System.Text.Json.Serialization;
using Dravik.Engine.Drawing;

namespace Dravik.Meta.Modes.Endless.Leaderboard;

public readonly record struct LeaderboardPlayerData(string Name, int Score, [property: JsonIgnore] Picture? Icon);

/// <summary>What the made-up players may wear.</summary>
[Game, SingleInstance]
public sealed class LeaderboardIconsComponent : IComponent { public Picture[] Values; }

/// <summary>The player as the board last showed them.</summary>
[Game, SingleInstance, AnyEvent]
public sealed class LeaderboardPlayerComponent : IComponent { public LeaderboardPlayerData Value; }

/// <summary>1 is the top.</summary>
[Game, SingleInstance]
public sealed class LeaderboardRankComponent : IComponent { public int Value; }
