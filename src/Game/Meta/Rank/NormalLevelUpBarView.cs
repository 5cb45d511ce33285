/*
 * Keeps the rank bar in step with the game state. While enabled it listens for changes of rank,
 * progress and current level, and each callback redraws from the components through Show, not from
 * the value it is given.
 */
using Dravik.Engine.Scene;

namespace Dravik.Meta.Rank;

/// <summary>Shows the player's rank. It keeps its last picture while a level ends.</summary>
public sealed class NormalLevelUpBarView : Component, IAnyUserLevelBarListener, IAnyCurrentUserLevelBarProgressListener, IAnyCurrentLevelListener
{
    public LevelUpBar LevelUpBar;

    GameEntity? listener;

    static GameContext Game => Contexts.sharedInstance.game;

    public void OnAnyUserLevelBar(GameEntity entity, int value) => Show();
    public void OnAnyCurrentUserLevelBarProgress(GameEntity entity, float value) => Show();
    public void OnAnyCurrentLevel(GameEntity entity, int value) => Show();

    protected override void OnEnabled()
    {
        listener = Game.CreateListenerEntity(this);
        listener.AddAnyUserLevelBarListener(this);
        listener.AddAnyCurrentUserLevelBarProgressListener(this);
        listener.AddAnyCurrentLevelListener(this);
        // The listeners tell only of later changes, so the present state is drawn here.
        Show();
    }

    protected override void OnDisabled()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
    }

    void Show()
    {
        // A rank completed silently at the end of a level empties the bar; skipping the redraw
        // hides that jump from the player.
        if (Game is { hasUserLevelBar: true, isLevelComplete: false }) LevelUpBar.Show(Game.userLevelBar.Value, Game.currentUserLevelBarProgress.Value);
    }
}
