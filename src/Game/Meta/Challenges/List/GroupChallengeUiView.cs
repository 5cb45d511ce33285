/*
 * Runs the challenge screen, which shows either the rows of groups or the cells of one group for
 * the current difficulty. Choosing a tab replaces the difficulty in the game context, and the
 * listener for that value calls ShowGroups; the tabs do not redraw anything themselves. ShowGroups
 * picks between a preview, a lock panel and the rows, and ClickGroup opens the cells of one row.
 * Every such switch goes through Begin first, which stops the running routine and tween and resets
 * both scroll areas. Cells are added by a routine over several frames, so building must be stopped
 * before its list is replaced.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Challenges.Lives;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.List;

/// <summary>The challenges of one tab: their groups, or the cells of the group that is open.</summary>
public sealed class GroupChallengeUiView : ModalUiScreen, IAnyCurrentChallengeDifficultyListener, IBackHandler
{
    public const int Columns = 3;

    const int CellsInAFrame = 20;

    public UiTabs TabArea;
    public LifeUiView LifeContainer;
    public ScrollView ScrollGroups;
    public ScrollView ScrollElements;
    public ChallengeProgressView HardLock;
    public ChallengeProgressView FakeElement;

    /// <summary>What the rows of the groups stand in.</summary>
    public Transform Groups;

    /// <summary>What the cells stand in.</summary>
    public Transform Cells;
    public GroupHeader Header;
    public Tooltip Tooltip;

    /// <summary>
    /// The difficulty last drawn; OnAnyCurrentChallengeDifficulty compares with it to skip a redraw
    /// for the same value.
    /// </summary>
    ChallengeDifficulty shown;
    bool isGroupOpen;
    Routine? building;
    Tween? scrolling;

    AssetChallengeConfig Config => Contexts.config.challenge;
    ChallengeDifficulty Difficulty => Contexts.game.currentChallengeDifficulty.Value;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyCurrentChallengeDifficultyListener(this);
        // Tabs and lists are paired by position. A tab whose list is empty is hidden, and the next
        // line hides the whole tab area when no more than one is left.
        foreach (var (tab, list) in TabArea.Tabs.Zip(ChallengeList.All)) tab.SceneObject.SetActive(ChallengesService.GetList(list.Difficulty).Length > 0);
        TabArea.Transform.Parent!.SceneObject.SetActive(TabArea.Tabs.Count(tab => tab.SceneObject.ActiveSelf) > 1);
        LifeContainer.SceneObject.SetActive(Config.LivesEnabled);
        ShowGroups();
    }

    /// <summary>No cell goes on listening in the pool.</summary>
    public override void Cleanup(bool isPooled)
    {
        // Done before the base cleans up, and it also stops the routine, which could otherwise go
        // on adding cells.
        if (IsAlive) Begin(withCells: false);
        base.Cleanup(isPooled);
    }

    public void OnAnyCurrentChallengeDifficulty(GameEntity entity, ChallengeDifficulty value)
    {
        if (value != shown && !IsClosed && !LinkedEntity.isDestroyed) ShowGroups();
    }

    public bool TryGoBack()
    {
        // False leaves the back press to the caller; an open group uses it up by returning to the
        // rows.
        if (!isGroupOpen) return false;
        ShowGroups();
        return true;
    }

    /// <param name="start">The place of its first challenge in the list.</param>
    public void ClickGroup(int start)
    {
        Begin(withCells: true);
        // Must follow Begin, which resets isGroupOpen to false.
        isGroupOpen = true;
        ShowCells(start, Config.ChallengeDivisionSize);
    }

    protected override void OnCreated() =>
        TabArea.Chosen += index => Contexts.game.ReplaceCurrentChallengeDifficulty(ChallengeList.All[index].Difficulty);

    void ShowGroups()
    {
        var look = ChallengeList.Of(shown = Difficulty);
        var wins = ChallengesService.GetCompletedNormalChallengesCount();
        // With PreviewLevels at 10 and 4 wins, the first ten cells are shown and the panel below
        // them asks for 6 more.
        var isPreview = Difficulty == ChallengeDifficulty.Normal && wins < Config.PreviewLevels;
        TabArea.Current = Array.IndexOf(ChallengeList.All, look);
        Begin(withCells: isPreview);
        if (isPreview)
        {
            FakeElement.Show(wins, Config.PreviewLevels, look.Color, texts => texts.ChallengeGroupVariantUnlockAll($"{Config.PreviewLevels - wins}"));
            ShowCells(0, Config.PreviewLevels, withBought: true);
        }
        else if (!ChallengesService.IsListOpen(Difficulty))
        {
            HardLock.Show(wins, ChallengeProgressView.UnlockLevel(Difficulty), look.Color, texts => texts[look.LockKey]);
        }
        else
        {
            AddRows(look.Color);
        }
    }

    /// <summary>Nothing of the last list is left.</summary>
    void Begin(bool withCells)
    {
        building?.Stop();
        scrolling?.Kill();
        Tooltip.Hide();
        // Also forgets that the button of the next challenge was used, which
        // ChallengeGroupButtonView notes at a press.
        Contexts.game.hasChallengeGroupUsedButton = isGroupOpen = false;
        HardLock.SceneObject.SetActive(false);
        FakeElement.SceneObject.SetActive(false);
        ScrollElements.Restart(Cells, isShown: withCells);
        ScrollGroups.Restart(Groups, isShown: !withCells);
    }

    void AddRows(Color color)
    {
        var (list, size) = (ChallengesService.GetList(Difficulty), Config.ChallengeDivisionSize);
        var next = ChallengesService.FindNext(list);
        foreach (var (index, group) in list.Chunk(size).Index())
        {
            // Kept in a local for the click handler. With a size of 20 the third group starts at
            // 40.
            var start = index * size;
            // One challenge past Unavailable is enough to open the whole group.
            var isOpen = group.Any(challenge => challenge.challengeState.Value != ChallengeState.Unavailable);
            GroupRow.Create(Groups).Named($"Group {index + 1}")
                .SetData(Name(start, group), CountWon(group), group.Length, isOpen, color, () => ClickGroup(start), group.Any(IsWaiting));
            // The next challenge goes right below its group's row: index 25 with a size of 20
            // belongs to the group that starts at 20. A next of -1 matches no group.
            if (next >= start && next < start + size) Assets.Instantiate<ChallengeGroupButtonView>("ChallengeGroupButton", Groups).Setup(Difficulty);
        }

        static bool IsWaiting(GameEntity challenge) => challenge.challengeState.Value is ChallengeState.Unlocked or ChallengeState.Failed
            || challenge.challengeState.Value == ChallengeState.Available && ChallengesService.IsChallengeAffordable(challenge.challengeCosts.Value);
    }

    /// <param name="withBought">Later challenges that the player has bought follow the group.</param>
    void ShowCells(int start, int size, bool withBought = false)
    {
        var list = ChallengesService.GetList(Difficulty);
        // The last group may be shorter than size, so the header counts by group.Length.
        GameEntity[] group = [.. list.Skip(start).Take(size)];
        Header.Show(Name(start, group), CountWon(group), group.Length, ChallengeList.Of(Difficulty).Color);
        // Bought challenges from further on get cells but are left out of the header's name and
        // count.
        building = StartRoutine(AddCells(start, withBought ? [.. group, .. list.Skip(start + size).Where(ChallengesService.IsBought)] : group));
    }

    IEnumerator<Wait?> AddCells(int start, GameEntity[] group)
    {
        foreach (var (index, challenge) in group.Index())
        {
            Assets.Instantiate<ChallengeUiView>("Dravik ChallengeUiView", Cells)
                .Named($"Challenge {challenge.challengeLevel.Value + 1}")
                .Setup(challenge, Tooltip);
            // Counted by place in the list, not in the group: from a start of 10 the first pause
            // comes after 10 cells, then after every 20.
            if ((start + index + 1) % CellsInAFrame == 0) yield return null;
        }

        // The list knows its length only once it is laid out.
        yield return null;
        var focus = Array.FindIndex(group, challenge =>
            challenge.challengeState.Value is ChallengeState.Available or ChallengeState.Unlocked or ChallengeState.Failed);
        // Places below Columns lie in the first row and need no scrolling, nor does -1 for nothing
        // found. The target runs from 1 at the top towards 0: focus 10 of 20 gives 0.51. The cap
        // matters for long groups, where 3 of 400 would give 1.0025. A preview is not scrolled, as
        // isGroupOpen is false there.
        if (isGroupOpen && focus >= Columns) scrolling = ScrollElements.ScrollTo(new(0, Math.Min(1, 1.01f - (float)focus / group.Length)), 1).Unscaled();
    }

    static int CountWon(GameEntity[] group) => group.Count(challenge => challenge.challengeState.Value == ChallengeState.Completed);

    /// <summary>
    /// Turns the zero-based start into a range for players: start 20 with 20 challenges reads 21 to
    /// 40.
    /// </summary>
    static Func<Localization, string> Name(int start, GameEntity[] group) =>
        texts => texts.ChallengeGroupVariantGroupLabel($"{start + 1}", $"{start + group.Length}");
}
