/*
 * Adds shortcuts to app and game entities for haptic feedback, the session's length and an
 * entity's view.
 */
using System.Diagnostics.CodeAnalysis;
using Dravik.App.Haptics;
using Dravik.Ui.Views;

namespace Dravik.Util.Objects;

public static class EntityExtensions
{
    public static AppEntity CreateTapticFeedbackEntity(this AppContext context, ImpactFeedback strength)
    {
        var entity = context.CreateEntity();
        entity.AddTapticImpactFeedback(strength);
        return entity;
    }

    /// <summary>Never negative, also when the clock was set back.</summary>
    public static bool TryGetSessionLength(this AppContext context, out TimeSpan length)
    {
        // Zero alone doesn't mean there is no session: a start at 12:00 read at 11:50 gives zero
        // with true.
        length = context.hasSessionStart ? (TimeService.Instance.UtcNow - context.sessionStart.Value).Max(TimeSpan.Zero) : TimeSpan.Zero;
        return context.hasSessionStart;
    }

    /// <summary>For a view that stands already.</summary>
    public static void AddViewNow(this GameEntity entity, IView view)
    {
        // Linking comes first, so the view has its entity before the entity has its view.
        view.Link(Contexts.sharedInstance, entity);
        entity.AddView(view);
    }

    /// <summary>
    /// False without a view and also for one of another type.
    /// </summary>
    public static bool TryGetView<T>(this GameEntity entity, [NotNullWhen(true)] out T? view) where T : class =>
        (view = entity.hasView ? entity.view.Value as T : null) != null;
}
