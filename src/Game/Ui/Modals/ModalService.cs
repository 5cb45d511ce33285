/*
 * Finds and closes modals through a group of the entities that have a category and aren't
 * destroyed. The lookups by type all end in GetModalEntity, which tests the view itself.
 * HasAnyModalUi and CloseAllModals look only at the entities, so they also count or close modals
 * that have no view yet.
 */
namespace Dravik.Ui.Modals;

/// <summary>
/// Which screens and popups of the running game are open. One that was closed doesn't count; one whose view isn't
/// made yet is found by no type.
/// </summary>
public static class ModalService
{
    static readonly Matcher<GameEntity> open = GameMatcher.ModalCategory.NoneOf(GameMatcher.Destroyed);

    /// <summary>
    /// Fetched from the shared contexts on each use, so no group of earlier contexts is held on to.
    /// </summary>
    static Group<GameEntity> Open => Contexts.sharedInstance.game.GetGroup(open);

    public static bool HasAnyModalUi => Open.Count > 0;

    public static GameEntity? GetModalEntity<T>(ModalCategory? category = null)
    {
        foreach (var entity in Open)
        {
            // T may be a base class or an interface of the view. With several matches, the first
            // in the group is returned.
            if (entity is { hasView: true, view.Value: T } && (category == null || entity.modalCategory.Value == category))
                return entity;
        }
        return null;
    }

    public static GameEntity? GetScreenEntity<T>() => GetModalEntity<T>(ModalCategory.Screen);

    public static GameEntity? GetPopupEntity<T>() => GetModalEntity<T>(ModalCategory.Popup);

    public static bool HasModal<T>(ModalCategory? category = null) => GetModalEntity<T>(category) != null;

    public static bool HasScreen<T>() => HasModal<T>(ModalCategory.Screen);

    public static bool HasPopup<T>() => HasModal<T>(ModalCategory.Popup);

    /// <summary>
    /// Looks through all categories, and closes one match even if more are open.
    /// </summary>
    public static void CloseModal<T>() => GetModalEntity<T>().Close();

    public static void CloseAllModals(ModalCategory category)
    {
        foreach (var entity in Open)
        {
            if (entity.modalCategory.Value == category)
                entity.Close();
        }
    }

    public static void CloseAllScreens() => CloseAllModals(ModalCategory.Screen);

    public static void CloseAllPopups() => CloseAllModals(ModalCategory.Popup);
}
