namespace Dravik.Levels.Categories;

/// <summary>Level starts stay within this category.</summary>
[Game, SingleInstance]
public sealed class ActiveLevelCategoryComponent : IComponent { public int Value; }
