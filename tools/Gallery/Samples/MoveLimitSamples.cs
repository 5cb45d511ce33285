/*
 * Pictures levels with limited moves, from the tutorial to running out and gaining moves with a
 * rank. All samples derive from LevelWithMoves.
 */
using Dravik.Levels.Categories;
using Dravik.Meta.Rank;

namespace Dravik.Tools.Gallery;

static class MoveLimitSamples
{
    static Sample LevelWithMoves => new() { Level = 14, With = ["Rank"], Config = { ["Dravik.MainMovesEnabled"] = true } };

    static Sample MovesTutorial => LevelWithMoves with { KeepsPopups = true };

    static Sample OutOfMoves => LevelWithMoves with
    {
        Then = visit =>
        {
            new LevelCategoriesCheats().RemainingBlocks = 9;
            visit.Game.ReplaceChallengeRemainingMoves(0);
        },
        Seconds = 6,
    };

    /// <summary>
    /// The copy keeps the main moves enabled beside the new setting; RankUpWithMoves inherits both.
    /// </summary>
    static Sample MovesOnRankUpHint => LevelWithMoves with { Config = new(LevelWithMoves.Config) { ["MovesOnRankUp.MovesOnRankUpEnabled"] = true }, Seconds = 2 };

    static Sample RankUpWithMoves => MovesOnRankUpHint with { Then = _ => new LevelUpBarCheats().LevelUp(), Seconds = 4 };
}
