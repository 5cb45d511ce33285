/*
 * Taps blocks in small levels from Shapes and reads the colour of their models while they bump,
 * leave or stay boxed in. Start switches the colouring on and sets its two colours to the same
 * values the tests compare with; the chain flag decides whether a bumped block is coloured too.
 */
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Xunit;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Puzzle;

public sealed class TapColorTests
{
    static readonly Color green = Color.Hex("#00FF00"), red = Color.Hex("#FF0000");

    static GameHost Start(bool chain = false) => GameHost.Start(new()
    {
        Level = 9,
        Config =
        {
            ["ColorizeBlockOnTap.BlockColoringEnabled"] = true, ["ColorizeBlockOnTap.ColorizeBumpChain"] = chain,
            ["Dravik.DisableBlockSurroundedCheck"] = false, ["ColorizeBlockOnTap.Green"] = "#00FF00", ["ColorizeBlockOnTap.Red"] = "#FF0000",
        },
    });

    static Color ColorOf(GameEntity block) => ViewOf(block).Visuals.InstantiatedModel!.Get<MeshRenderer>()!.Color;

    /// <param name="gap">Free cells ahead of the tapped block.</param>
    [Theory, InlineData(0, false), InlineData(0, true), InlineData(2, false), InlineData(2, true)]
    public void A_stuck_block_is_red_and_a_leaving_one_green_and_then_each_has_its_own_colour_again(int gap, bool chain)
    {
        using var game = Start(chain);
        // The first block heads along +X. Gap 0 puts the second right beside it at x = 1; gap 2
        // puts it at x = 3 with two free cells between. The third, at y = 3, is out of the way.
        var blocks = Begin(game, At(0, 0, 0, turnsAboutY: 1), At(gap + 1, 0, 0), At(0, 3, 0));
        // The forced colour becomes part of what the bumped block has to return to, hence the
        // frame before the colours are read.
        blocks[1].AddForcedColor(Color.White);
        game.Frames();
        var own = blocks.Select(ColorOf).ToArray();

        game.Tap(blocks[0]);
        Assert.Equal(red, ColorOf(blocks[0]));
        game.Until(() => blocks[1].hasBump);
        game.Frames(2);
        Assert.Equal(chain ? red : own[1], ColorOf(blocks[1]));
        game.Seconds(1);
        Assert.Equal(own, blocks.Select(ColorOf));

        game.Tap(blocks[2]);
        game.Seconds(0.5);
        Assert.Equal(green, ColorOf(blocks[2]));
    }

    [Fact]
    public void A_boxed_in_block_does_not_stay_red_and_no_other_kind_of_level_is_coloured()
    {
        using var game = Start();
        // Neighbours close the four sides along x and y.
        var block = Begin(game, At(0, 0, 0), At(1, 0, 0), At(-1, 0, 0), At(0, 1, 0), At(0, -1, 0))[0];
        var own = ColorOf(block);
        game.Tap(block);
        Assert.Equal(red, ColorOf(block));
        game.Seconds(0.5);
        Assert.Equal(own, ColorOf(block));

        Game.ReplaceLevelType("Challenge");
        game.Tap(block);
        // The invalid move proves that the tap was handled, so the unchanged colour isn't due to a
        // missed tap.
        Assert.Equal((true, own), (block.hasInvalidMove, ColorOf(block)));
    }
}
