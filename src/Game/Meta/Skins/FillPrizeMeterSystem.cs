namespace Dravik.Meta.Skins;

/// <summary>
/// A won level fills the meter of its last card, whether that is ever seen or not. The step is stored together with the win,
/// so this comes before the features that store the meters.
/// </summary>
/// <param name="fill">Makes the step. None: the level ends without a meter.</param>
public sealed class FillPrizeMeterSystem(Contexts contexts, Func<(int From, int To)?> fill) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    protected override bool Filter(GameEntity entity) => entity.isLevelComplete;

    protected override void ExecuteForEach(GameEntity won)
    {
        if (fill() is var (from, to)) won.AddPrizeMeterStep(from, to);
    }
}
