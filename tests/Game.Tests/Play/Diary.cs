using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Engine.Input;
using Dravik.Levels.End;
using Dravik.Levels.Flow;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.Combo;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Play;

sealed class DiaryPage
{
    /// <summary>Without the menu, the level's own end, and the pass's screen, to which its popup's button leads.</summary>
    public List<string> Popups { get; } = [];

    /// <summary>From the last block until the next level's blocks, lesson or offer can be clicked. None where a prize came between.</summary>
    public double? SecondsToNext { get; set; }
}

/// <summary>Looks on in every frame while somebody hurries through the main track.</summary>
sealed class Diary
{
    readonly Group<GameEntity> modals = Game.GetGroup(GameMatcher.ModalCategory.NoneOf(GameMatcher.Destroyed));
    readonly Group<GameEntity> blocks = Game.GetGroup(BlockService.BlockMatcher);
    readonly HashSet<GameEntity> seen = [];
    readonly AutoPlayer player;
    DiaryPage? emptied;
    int framesSinceLastBlock;
    bool hadPrize;

    public Diary(GameHost game)
    {
        player = new(game, new(SeededAttribute.NextSeed()));
        NotePopups();
        game.AfterFrame += NotePopups;
        game.AfterFrame += NoteWait;
    }

    public List<DiaryPage> Levels { get; } = [new()];

    public List<string> Intrusions { get; } = [];

    /// <summary>What covered a level of which some blocks had gone and others were left.</summary>
    public List<string> Interruptions { get; } = [];

    static GameContext Game => GameHost.Contexts.game;

    public void PlayUntil(int goal)
    {
        for (var (level, patience) = (-1, 0); LevelService.CompletedLevels < goal || AutoPlayer.MustWait; patience--)
        {
            if (level != LevelService.CompletedLevels) (level, patience) = (LevelService.CompletedLevels, 10_000);
            if (patience == 0) Assert.Fail($"The player doesn't get on:\n{string.Join("\n", player.Memory)}");
            player.Hurry();
        }
    }

    void NotePopups()
    {
        foreach (var modal in modals)
        {
            if (!modal.hasView || !seen.Add(modal)) continue;
            var (view, name) = (modal.view.Value, modal.view.Value.sceneObject.Name);
            if (name.Contains("MainMenu") || view is BattlePassMainScreenView) continue;
            if (modals.Count(open => open.modalCategory.Value != ModalCategory.Screen) > 1) Intrusions.Add($"{Levels.Count}: {name} over another popup");
            if (view is LevelEndPopupView) Levels.Add(new());
            if (view is LevelEndPopupView or ComboResultModalUiPopup) continue;
            if (Pointer.IsHeld()) Intrusions.Add($"{Levels.Count}: {name} under the pointer");
            if (LevelService.IsOnMainTrack && LevelService.BlocksGone > 0 && blocks.Count > 0) Interruptions.Add($"{Levels.Count}: {name}");
            Levels[^1].Popups.Add(name);
            hadPrize |= emptied == Levels[^1];
        }
    }

    void NoteWait()
    {
        framesSinceLastBlock++;
        if (emptied == null)
        {
            // The last block may be a golden one, which opens its prize at once.
            if (blocks.Count == 0) (emptied, framesSinceLastBlock, hadPrize) = (Levels[^1], 0, modals.Count > 0);
        }
        else if (emptied != Levels[^1] && blocks.Count > 0 && (!AutoPlayer.MustWait || Levels[^1].Popups.Count > 0))
        {
            if (!hadPrize) emptied.SecondsToNext = framesSinceLastBlock / 60.0;
            emptied = null;
        }
    }
}
