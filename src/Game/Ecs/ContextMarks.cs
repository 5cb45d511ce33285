namespace Dravik.Ecs;

// Each mark puts a component into the context of its name.

public sealed class AppAttribute : ContextAttribute;

public sealed class AudioAttribute : ContextAttribute;

public sealed class BattlePassAttribute : ContextAttribute;

public sealed class ConfigAttribute : ContextAttribute;

public sealed class GameAttribute : ContextAttribute;

public sealed class GameModeAttribute : ContextAttribute;

public sealed class GameStateAttribute : ContextAttribute;

public sealed class InputAttribute : ContextAttribute;
