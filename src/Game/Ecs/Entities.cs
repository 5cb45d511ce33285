namespace Dravik.Ecs;

// The generator adds the accessors of the components to these classes.

public sealed partial class AppEntity : Entity;

public sealed partial class AudioEntity : Entity;

public sealed partial class BattlePassEntity : Entity;

public sealed partial class ConfigEntity : Entity;

public sealed partial class GameEntity : Entity;

public sealed partial class GameModeEntity : Entity;

public sealed partial class GameStateEntity : Entity;

public sealed partial class InputEntity : Entity;
