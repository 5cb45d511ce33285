namespace Dravik.Ecs;
public sealed partial class AppContext() : Context<AppEntity>("App", []);
public sealed partial class AudioContext() : Context<AudioEntity>("Audio", []);
public sealed partial class BattlePassContext() : Context<BattlePassEntity>("BattlePass", []);
public sealed partial class ConfigContext() : Context<ConfigEntity>("Config", []);
public sealed partial class GameContext() : Context<GameEntity>("Game", []);
public sealed partial class GameModeContext() : Context<GameModeEntity>("GameMode", []);
public sealed partial class GameStateContext() : Context<GameStateEntity>("GameState", []);
public sealed partial class InputContext() : Context<InputEntity>("Input", []);
