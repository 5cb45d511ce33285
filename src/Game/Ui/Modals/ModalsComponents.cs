namespace Dravik.Ui.Modals;

[Game]
public sealed class ModalComponent : IComponent;

[Game]
public sealed class ModalCategoryComponent : IComponent { public ModalCategory Value; }

[Game]
public sealed class ModalStateComponent : IComponent { public ModalState Value; }

/// <summary>The modal that lies on top of its category.</summary>
[Game, SelfEvent, SelfEvent(Change.Removed)]
public sealed class TopModalComponent : IComponent;

[Game, SingleInstance]
public sealed class ModalCategoriesComponent : IComponent { public ModalCategory[] Value; }

/// <summary>The modals of all categories as they came to lie on top, the latest last.</summary>
[Game, SingleInstance]
public sealed class ModalHistoryComponent : IComponent { public List<GameEntity> Value; }

/// <summary>The open modals of a category, the top one last. Changed in place, then replaced with itself.</summary>
[App, AnyEvent]
public sealed class ModalStackComponent : IComponent
{
    [Indexed(Unique = true)] public ModalCategory Category;
    public List<GameEntity> Value;
}
