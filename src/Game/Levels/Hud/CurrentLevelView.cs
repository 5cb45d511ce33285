/*
 * Keeps the level label in step with the game state by listening through an entity that lives from
 * OnCreated to OnDestroyed. Events and the read in OnEnabled all end in Show, which writes the
 * localized text. LevelLabel builds the widget and hands it its text.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Hud;

/// <summary>Says which level the player is on, counted from 1.</summary>
public sealed class CurrentLevelView : Component, IAnyCompletedLevelsListener, IAnyStartLevelListener
{
    public UiLabel LevelText;

    GameEntity listener;

    static Contexts Contexts => Contexts.sharedInstance;

    public void OnAnyCompletedLevels(GameEntity entity, int value) => Show(value);

    public void OnAnyStartLevel(GameEntity entity, int value) => Show(value);

    protected override void OnCreated()
    {
        listener = Contexts.game.CreateListenerEntity(this);
        // Only one of the two events is subscribed: with level categories the number comes from
        // the started level, else from the count of completed ones.
        if (Contexts.config.dravik.LevelCategoriesEnabled) listener.AddAnyStartLevelListener(this);
        else listener.AddAnyCompletedLevelsListener(this);
    }

    protected override void OnEnabled()
    {
        if (Contexts.game.hasCompletedLevels) Show(Contexts.game.completedLevels.Value);
    }

    protected override void OnDestroyed() => listener.DestroyListenerEntity(this);

    /// <summary>
    /// Levels count from 0, so 0 reads as 1; the long 1L keeps int.MaxValue from overflowing.
    /// </summary>
    void Show(int level) =>
        LevelText.Localize(texts => texts.GameMenuLevel((level + 1L).ToText()));
}

public static class CurrentLevelLayout
{
    public static CurrentLevelView LevelLabel(this Box box, float size, UiLabelStyle style = UiLabelStyle.SkinnedTitle)
    {
        var label = box.Label(null, style, size);
        (label.Label.AutoSize, label.Label.Wraps) = (true, false);
        var view = label.SceneObject.Add<CurrentLevelView>();
        view.LevelText = label;
        return view;
    }
}
