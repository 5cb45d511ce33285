/*
 * Ties an existing view to an entity in both directions, and reads an entity's view back as the
 * type the caller wants.
 */
using System.Diagnostics.CodeAnalysis;

namespace Dravik.Ui.Views;

public static class EntityViewExtensions
{
    /// <summary>For a view that stands already.</summary>
    public static void AddViewNow(this GameEntity entity, IView view)
    {
        view.Link(Contexts.sharedInstance, entity);
        entity.AddView(view);
    }

    /// <summary>
    /// False without a view, and also when the view is not a T.
    /// </summary>
    public static bool TryGetView<T>(this GameEntity entity, [NotNullWhen(true)] out T? view) where T : class =>
        (view = entity.hasView ? entity.view.Value as T : null) != null;
}
