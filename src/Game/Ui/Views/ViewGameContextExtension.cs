/*
 * Creates entities that carry a request for a view: a key, the parent to hang under, whether it is
 * pooled and, for modals, a category. The creating methods build on one another: CreateCanvasView
 * makes the entity, the modal form adds the flag and category, and the async form ties a
 * completion source to it. The shorter forms only choose a parent and a category. They take the
 * parent from the view of a canvas entity in the context, so that canvas must have its view before
 * they are called.
 */
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;

namespace Dravik.Ui.Views;

/// <summary>
/// Asks for views. The entity comes back at once and takes further components; its view is made before the frame's
/// events, or in the next frame when it is asked for later.
/// </summary>
public static class ViewGameContextExtension
{
    /// <summary>
    /// A string or a Blueprint converts to the key implicitly, so callers can pass either.
    /// </summary>
    public static GameEntity CreateCanvasView(this GameContext context, ViewKey key, IView? parent, bool isPooled = false)
    {
        var entity = context.CreateEntity();
        key.AddTo(entity);
        // The component is added even for a null parent, which then is its value.
        entity.AddParent(parent);
        // EngineView reads this when the entity is destroyed: if set, the view goes back to the
        // pool of its name, provided there is one; otherwise its scene object is destroyed.
        entity.isPooled = isPooled;
        return entity;
    }

    public static GameEntity CreateModalCanvasView(this GameContext context, ViewKey key, IView? parent, ModalCategory category, bool isPooled = false)
    {
        var entity = context.CreateCanvasView(key, parent, isPooled);
        entity.isModal = true;
        entity.AddModalCategory(category);
        return entity;
    }

    /// <summary>The view completes the source when the player has answered; a view that can't be made answers no.</summary>
    public static GameEntity CreateAsyncModalCanvasView(this GameContext context, ViewKey key,
        IView? parent, ModalCategory category, bool isPooled, TaskCompletionSource<bool> tcs)
    {
        var entity = context.CreateModalCanvasView(key, parent, category, isPooled);
        entity.AnswerTo(tcs);
        return entity;
    }

    public static GameEntity CreateAppCanvasView(this GameContext context, ViewKey key, bool isPooled = false) =>
        context.CreateCanvasView(key, AppCanvas(context), isPooled);

    public static GameEntity CreateGameCanvasView(this GameContext context, ViewKey key, bool isPooled = false) =>
        context.CreateCanvasView(key, GameCanvas(context), isPooled);

    /// <summary>
    /// Unlike the screens and popups, this gets neither the modal flag nor a category.
    /// </summary>
    public static GameEntity CreateUnsafeForegroundCanvasView(this GameContext context, ViewKey key, bool isPooled = false) =>
        context.CreateCanvasView(key, context.appUnsafeForegroundCanvasEntity!.view.Value, isPooled);

    public static GameEntity CreateAppScreen(this GameContext context, ViewKey key, bool isPooled = false) =>
        context.CreateModalCanvasView(key, AppCanvas(context), ModalCategory.Screen, isPooled);

    public static GameEntity CreateAppPopup(this GameContext context, ViewKey key, bool isPooled = false) =>
        context.CreateModalCanvasView(key, AppCanvas(context), ModalCategory.Popup, isPooled);

    /// <summary>
    /// Differs from CreateAppPopup only in the category; both hang under the app canvas.
    /// </summary>
    public static GameEntity CreateModalPopup(this GameContext context, ViewKey key, bool isPooled = false) =>
        context.CreateModalCanvasView(key, AppCanvas(context), ModalCategory.ModalPopup, isPooled);

    public static GameEntity CreateGameScreen(this GameContext context, ViewKey key, bool isPooled = false) =>
        context.CreateModalCanvasView(key, GameCanvas(context), ModalCategory.Screen, isPooled);

    public static GameEntity CreateGamePopup(this GameContext context, ViewKey key, bool isPooled = false) =>
        context.CreateModalCanvasView(key, GameCanvas(context), ModalCategory.Popup, isPooled);

    public static GameEntity CreateAsyncAppScreen(this GameContext context, ViewKey key, bool isPooled, TaskCompletionSource<bool> tcs) =>
        context.CreateAsyncModalCanvasView(key, AppCanvas(context), ModalCategory.Screen, isPooled, tcs);

    public static GameEntity CreateAsyncAppPopup(this GameContext context, ViewKey key, bool isPooled, TaskCompletionSource<bool> tcs) =>
        context.CreateAsyncModalCanvasView(key, AppCanvas(context), ModalCategory.Popup, isPooled, tcs);

    public static GameEntity CreateAsyncModalPopup(this GameContext context, ViewKey key, bool isPooled, TaskCompletionSource<bool> tcs) =>
        context.CreateAsyncModalCanvasView(key, AppCanvas(context), ModalCategory.ModalPopup, isPooled, tcs);

    /// <summary>
    /// The ! checks nothing at run time: without an app canvas entity this throws before any entity
    /// is created.
    /// </summary>
    static IView AppCanvas(GameContext context) => context.appCanvasEntity!.view.Value;

    static IView GameCanvas(GameContext context) => context.gameCanvasEntity!.view.Value;
}
