using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes;

/// <summary>A game on nested shells of blocks that never run out.</summary>
public abstract class LayeredKind() : ChallengeKind(SpecialLevels.Endless, ChallengeDifficulty.Endless)
{
    public static new LayeredKind? Running => LevelService.Kind as LayeredKind;

    public override bool IsSolved => false;

    /// <summary>What the layers are drawn from.</summary>
    public virtual RandomService Random => RandomService.Game;

    public virtual bool HasCoinBlocks => false;

    public override void Build()
    {
        base.Build();
        Log.Info("Initialize Endless");
        Game.isChallengeEndless = true;
        Game.challengeEndlessEntity!.isCleanUpWithLevel = true;
        BuildLayers();
        EndlessService.ShowLayers(Contexts);
        Game.isEndlessLayerCreated = true;
        EndlessService.StartEndlessLevel(Game);
    }

    /// <summary>It can't be lost, so leaving is no failure.</summary>
    public override void GiveUp(UiButtonBase button) => LeaveAfterAd(button, new("endless_close", "restart", "is_challenge_endless"));

    /// <summary>May mark some cells of a new layer, before their blocks are made.</summary>
    public virtual void ChooseEmojiBlocks(List<BlockPosition> cells) { }

    /// <summary>A block was made on a marked cell. It gets the usual view unless it is given another asset here.</summary>
    public virtual void DressEmojiBlock(GameEntity block) { }

    protected virtual void BuildLayers()
    {
        for (var layer = 0; layer < Contexts.config.dravikEndless.EndlessMinLayers; layer++)
            EndlessService.CreateEndlessLayer(Contexts, layer, createCoinBlocks: true);
    }
}
