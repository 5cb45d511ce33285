namespace Dravik.Ecs;

// The generator adds the accessors of the components to these classes.

public sealed partial class AppEntity : Entity, IDestroyedEntity;

public sealed partial class AudioEntity : Entity, IDestroyedEntity, IGameTagEntity;

public sealed partial class BattlePassEntity : Entity;

public sealed partial class ConfigEntity : Entity, IDestroyedEntity, IGameTagEntity;

public sealed partial class GameEntity : Entity, IDestroyedEntity, IGameTagEntity;

public sealed partial class GameModeEntity : Entity;

public sealed partial class GameStateEntity : Entity, IDestroyedEntity, IGameTagEntity;

public sealed partial class InputEntity : Entity, IDestroyedEntity, IGameTagEntity;
