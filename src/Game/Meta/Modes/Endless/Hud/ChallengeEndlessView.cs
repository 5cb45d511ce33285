using Dravik.Engine.Tweening;
using Dravik.Meta.Rank;
using Dravik.Ui.Blockers;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Endless.Hud;

/// <summary>The rank, and the layers and blocks that are cleared. The counters run up once, and then follow the game.</summary>
public sealed class ChallengeEndlessView : GameUiView,
    IAnyEndlessClearedLayersListener, IAnyEndlessClearedBlocksListener, IAnyEndlessLevelWithProgressListener
{
    const float OpeningDelay = 0.5f;

    public LevelUpBar LevelUpBar;
    public MoveCounter ClearedLayers;
    public MoveCounter ClearedBlocks;

    bool isSetUp;

    GameContext Game => Contexts.game;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyEndlessClearedLayersListener(this);
        entity.AddAnyEndlessClearedBlocksListener(this);
        entity.AddAnyEndlessLevelWithProgressListener(this);
        ShowRank();
        Tweens.After(OpeningDelay, CountUp).Unscaled().Target(this);
    }

    public void OnAnyEndlessClearedLayers(GameEntity entity, int value)
    {
        if (isSetUp) ClearedLayers.Show(value);
    }

    public void OnAnyEndlessClearedBlocks(GameEntity entity, int value)
    {
        if (isSetUp) ClearedBlocks.Show(value);
    }

    public void OnAnyEndlessLevelWithProgress(GameEntity entity, float value) => ShowRank();

    /// <summary>The popup of a new rank has covered the bar before that had got there.</summary>
    protected override void OnEnabled()
    {
        if (LinkedEntity != null) ShowRank();
    }

    void ShowRank() => LevelUpBar.Show(Game.endlessLevel.Value + 1, Game.endlessLevelProgress.Value);

    void CountUp()
    {
        isSetUp = true;
        ClearedLayers.CountUp(Game.endlessClearedLayers.Value);
        ClearedBlocks.CountUp(Game.endlessClearedBlocks.Value);
    }
}
