/*
 * Offers debug commands for match mode: they open its popups, jump to a level, set the rank, and
 * change or add emoji blocks. They write to the same state and call the same services as play
 * does. The commands for the rank and for turning blocks do nothing unless a match is on.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Modes.Match.Blocks;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Views;

namespace Dravik.Meta.Modes.Match;

[Category("Match mode")]
public sealed class MatchModeCheats : IRovudezDebugOption
{
    const int HighRank = 99;

    /// <summary>
    /// Counted from 1 here and from 0 in LevelService, so setting 12 starts level 11. It reads 0 as
    /// long as there is no count of completed levels.
    /// </summary>
    public int MatchModeLevel
    {
        get => Game.hasCompletedLevels ? LevelService.CompletedLevels + 1 : 0;
        set => LevelService.StartLevel(value - 1);
    }

    static GameContext Game => Contexts.sharedInstance.game;

    public void ShowMatchModeOfferPopup() => Game.CreateGamePopup(MatchPopups.Offer);
    public void ShowMatchModeTutorialPopup() => Game.CreateGamePopup(MatchPopups.Tutorial);
    public void ShowMatchModeNoRecordPopup() => Game.CreateGamePopup(MatchPopups.NoRecord);
    public void ShowMatchModeNewRecordPopup() => Game.CreateGamePopup(MatchPopups.NewRecord);
    public void ShowMatchModeRankUpPopup() => Game.CreateGamePopup(MatchPopups.RankUp);

    public void IncreaseRank() => SetRank(MatchModeService.Rank + 1);
    public void IncreaseRankMax() => SetRank(HighRank);

    /// <summary>Only the pictures change.</summary>
    public void Jiggle()
    {
        var blocks = Game.GetGroup(MatchBooster.EmojiBlocks);
        Log.Info($"Emoji block count {blocks.Count}");
        // One emoji is drawn for all blocks, from the view's random service, so that a seeded
        // game's own sequence isn't moved on.
        var emoji = (uint)RandomService.View.Int(MatchModeService.Config.EmojiLibrary.Length);
        foreach (var block in blocks)
            if (block is { hasView: true, view.Value: MatchModeEmojiBlockView view }) view.AnimateEmojiSwitch(emoji);
    }

    public void TurnEverythingToEmojiBlocks()
    {
        if (MatchKind.Running is not { } match) return;
        // The array is a snapshot: the loop creates and closes blocks, which would otherwise
        // change the group while it is being walked.
        foreach (var block in Game.GetGroup(EndlessService.LayeredBlocksMatcher).Where(BlockService.IsPlainBlock).ToArray())
        {
            // The new block copies the old one's data and layer, so the old one can be closed only
            // afterwards.
            match.DressEmojiBlock(EndlessService.CreateEndlessBlock(Game, BlockService.ToBlockData(block), block.endlessLayer.Value));
            block.Close();
        }
    }

    public void ClearMatchModeLayers() => EndlessService.RequestLayerClear(Game);

    static void SetRank(int rank)
    {
        // Sets the rank alone. Progress towards the next one stays, and the stored record waits
        // for SaveNewRankRecord.
        if (MatchModeService.IsMatchModeActive()) Game.ReplaceMatchModeRankStorage(rank);
    }
}
