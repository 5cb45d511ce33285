using Dravik.Levels.Flow;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Hud;

public static class ChallengeHudParts
{
    /// <summary>Names the running challenge.</summary>
    public static UiLabel ChallengeTitle(this Box box, float size = 64, UiLabelStyle style = UiLabelStyle.SkinnedTitle)
    {
        var label = box.Label(null, style, size).Size(392, 120).Fitted().Named("ChallengeTitle");
        CancellationToken named = default;
        return label.Watch(() =>
        {
            if (ChallengeKind.Running is not { } kind || named == LevelService.LevelLife) return;
            named = LevelService.LevelLife;
            label.Localize(kind.Title);
        });
    }

    /// <summary>
    /// Leaves the running challenge in its own way: a house, or a flag that says so where this gives up the try. A level that
    /// is solved or lost leads to its popup instead.
    /// </summary>
    public static void GiveUpButton(this Box box)
    {
        box.LeaveButton("Home").ShownWhile(() => ChallengeKind.Running is not { IsLostByLeaving: true });
        var flag = box.LeaveButton("Flag").ShownWhile(() => ChallengeKind.Running is { IsLostByLeaving: true });
        Box.On(flag).Label("Challenge.GameUi.GiveUp", UiLabelStyle.SkinnedTitle, 30).Size(180, 44).At(0.5f, 0, 0, -50).Fitted();
    }

    static UiImageButton LeaveButton(this Box box, string icon)
    {
        var button = box.IconButton(icon, 120).Named("GiveUpButton");
        button.AddClickListener(_ =>
        {
            if (!LevelService.IsOver && !LevelService.IsSolved && !LevelService.IsStarting) ChallengeKind.Running?.GiveUp(button);
        });
        return button;
    }
}
