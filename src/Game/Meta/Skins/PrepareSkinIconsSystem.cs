using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Meta.Skins;

/// <summary>
/// Has the pictures of the blocks drawn before the page that shows them all is opened: one at a time, in the menu or
/// between two moves.
/// </summary>
public sealed class PrepareSkinIconsSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    const float Rest = 0.3f;

    /// <summary>Of the screen's width, on that page.</summary>
    const float Share = 0.19f;

    readonly Queue<ObjectPicture> waiting = [];
    readonly Group<GameEntity> moving = contexts.game.GetGroup(GameMatcher.AnyOf(GameMatcher.Move, GameMatcher.FadingIn));
    double restedAt;

    public void Initialize()
    {
        foreach (var skin in contexts.game.GetGroup(GameMatcher.SkinData))
            if (skin.skinData.Value.Icon is ObjectPicture icon) waiting.Enqueue(icon);
    }

    public void Execute()
    {
        if (waiting.Count == 0) return;
        if (!contexts.app.isGameReady || moving.Count > 0 && !contexts.gameState.isPause) restedAt = Clock.UnscaledTime + Rest;
        if (Clock.UnscaledTime < restedAt) return;
        restedAt = Clock.UnscaledTime + Rest;
        waiting.Dequeue().Prepare(Screen.Width * Share);
    }
}
