namespace Dravik.Levels.Categories;

/// <summary>Level starts stay within this category.</summary>
[Game, SingleInstance]
public sealed class ActiveLevelCategoryComponent : IComponent { public int Value; }

/// <summary>The furthest level that the player has ever been on, from 0.</summary>
[Game, SingleInstance]
public sealed class LevelCategoriesHighestLevelComponent : IComponent { public int Value; }

/// <summary>The list was switched on or off since the last run, and the progress has just been adapted.</summary>
[Game, SingleInstance, DestroyAfterFrame]
public sealed class LevelCategoriesMigratedComponent : IComponent;

/// <summary>The list of levels has been opened at least once.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class LevelCategoriesSeenComponent : IComponent;

/// <summary>The menu leads to the list of levels.</summary>
[Game, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class LevelCategoriesUnlockedComponent : IComponent;
