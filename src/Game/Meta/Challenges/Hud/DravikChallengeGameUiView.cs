using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Levels.Kinds;
using Dravik.Ui.Blockers;

namespace Dravik.Meta.Challenges.Hud;

/// <summary>What every challenge, mode and event has around its blocks, but for the colour mode, which brings its own.</summary>
public sealed class DravikChallengeGameUiView : GameUiView, IAnyLevelKindListener
{
    public Component[] DisabledDuringEvent;

    public override bool IsVisible => base.IsVisible && LevelService.IsChallenge && !Contexts.game.isColorModeActive;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyLevelKindListener(this);
    }

    public void OnAnyLevelKind(GameEntity entity, LevelKind value)
    {
        UpdateVisible();
        foreach (var part in DisabledDuringEvent) part.SceneObject.SetActive(value is not ChallengeKind { Difficulty: ChallengeDifficulty.Event });
    }
}
