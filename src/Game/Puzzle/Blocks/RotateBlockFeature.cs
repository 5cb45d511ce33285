namespace Dravik.Puzzle.Blocks;

public sealed class RotateBlockFeature : Feature
{
    public RotateBlockFeature(Contexts contexts) => Add(new RotateBlockSystem(contexts));
}

/// <summary>Turns a block a quarter about the axis through its side faces: its arrow points where its top was.</summary>
public sealed class RotateBlockSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    static readonly Quaternion quarterTurn = Rotations.About(Vector3.UnitX, -90);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.RotateBlockTriggered);

    protected override bool Filter(GameEntity entity) => entity.isRotateBlockTriggered && entity.IsRotateBlock() && entity.hasOrientation;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var block in entities)
            block.ReplaceOrientation(block.orientation.Position, Quaternion.Normalize(block.orientation.Rotation * quarterTurn));
    }
}
