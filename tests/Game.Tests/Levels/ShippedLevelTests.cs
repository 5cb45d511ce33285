/*
 * Checks the levels in the content folder as a whole: each can be cleared, none has a twin, and
 * the planned ones match what the workshop makes from their recipes.
 */
using Dravik.Puzzle.Blocks;
using Dravik.Tools.Levels;
using Xunit;

namespace Dravik.Tests.Levels;

public class ShippedLevelTests
{
    internal static readonly LevelFolder Content = new(Path.Combine(SourceTree.Root, "content", "levels"));

    [Fact]
    public void Every_shipped_level_can_be_cleared_whatever_the_player_does()
    {
        // The query runs only when Assert.Empty reads it, and it keeps the name beside the fault
        // so that a failure tells which level is broken.
        var faults = Content.Names.AsParallel()
            .Select(name => (name, Fault: LevelCheck.FindFault(Content.Read(name).Blocks)))
            .Where(level => level.Fault is not null);

        Assert.Empty(faults);
        // An empty track would pass the next check without proving anything.
        Assert.NotEmpty(Content.Track);
        Assert.Empty(Content.Track.Except(Content.Names));
    }

    [Fact]
    public void No_level_is_played_twice() => Assert.Empty(Content.FindTwins());

    [Fact]
    public void Levels_are_rebuilt_bit_for_bit_from_sketch_and_seed()
    {
        var workshop = Workshop.Open(Path.Combine(SourceTree.Root, "tools", "Levels"));

        Assert.All(workshop.Plans, plan =>
        {
            Assert.Distinct(plan.Recipes.Select(recipe => recipe.Shape));
            // The order counts too, as a recipe's place in the plan gives its level name.
            Assert.Equal(plan.Recipes.Select((_, place) => plan.LevelName(place)), Content.List(plan.Name));
            plan.Recipes.Select((recipe, place) => (recipe, place)).AsParallel().ForAll(line => Assert.Equal(
                Content.ReadText(plan.LevelName(line.place)), LevelFolder.Format(workshop.Make(line.recipe).Level)));
        });
    }
}
