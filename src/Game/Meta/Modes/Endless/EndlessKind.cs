using Dravik.Levels.Flow;
using Dravik.Services.Analytics;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Modes.Endless;

/// <summary>One game for ever: each visit goes on where the last one ended.</summary>
public sealed class EndlessKind : LayeredKind
{
    public override IEnumerable<string> Views => ["Dravik ChallengeGameUiEndlessView"];

    public override bool HasCoinBlocks => true;

    public override (string, string) Progression => ("Endless", "endless");

    public override string Title(Localization texts) => texts.EndlessUiHeader;

    public override void Build()
    {
        base.Build();
        Game.ReplaceEndlessLastLevelProgressGain(TimeService.Instance.UtcNow);
        Game.ReplaceEndlessLayerClearProgress(0);
    }

    public override void TrackStart(string location)
    {
        base.TrackStart(location);
        Tracking.Instance.TrackEndlessLevelStart(LevelService.CompletedLevels, "endless");
    }

    /// <summary>What has left in the last frame may have paid already, or have cost a bomb.</summary>
    public override void Leave() => EndlessUserData.Store(Game);

    protected override void BuildLayers()
    {
        if (Game.endlessUserData.Value.Layers is not { Length: > 0 } layers)
        {
            base.BuildLayers();
            return;
        }
        for (var layer = 0; layer < layers.Length; layer++)
            foreach (var block in layers[layer].Blocks)
                EndlessService.CreateEndlessBlock(Game, block, layer);
    }
}
