/*
 * Adds a block skin with two colour sets to a bare Board and checks the background colour as
 * selection, progress and overwrite are laid on top of one another.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Maths;
using Dravik.Meta.Skins;
using Dravik.Puzzle;
using Dravik.Tests.Puzzle.Blocks;
using Xunit;

namespace Dravik.Tests.Puzzle;

public sealed class LevelColorTests
{
    [Fact]
    public void The_background_goes_round_the_colours_of_the_selected_skin()
    {
        using var board = new Board();
        Assert.Equal(board.Contexts.config.dravik.DefaultBackgroundColor, Background());

        var skin = board.Game.CreateEntity();
        skin.AddSkinId("Wood");
        skin.AddSkinData(new BlockSkinData
        {
            Id = "Wood",
            LocalizedName = "",
            Icon = new RoundedPicture(),
            BlockModels = new() { ColorSets = [new() { BackgroundColor = Color.White }, new() { BackgroundColor = Color.Black }] },
        });
        board.Game.CreateEntity().AddSkinSelected(SkinType.Blocks, "Wood", SkinSelectionMethod.Manual);
        Assert.Equal(Color.White, Background());
        // Seven completed levels and two colour sets give the second set, as 7 mod 2 is 1; with
        // none completed it was the first.
        board.Game.SetCompletedLevels(7);
        Assert.Equal(Color.Black, Background());
        // The skin stays selected, so Magenta shows that the overwrite wins over it.
        board.Game.SetCameraBackgroundColorOverwrite(Color.Magenta);
        Assert.Equal(Color.Magenta, Background());

        Color Background() => DravikUtil.GetBackgroundColor(board.Contexts);
    }
}
