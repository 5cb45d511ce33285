using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Goals;

public static class GoalsLayout
{
    const float Width = 808, Padding = 24, RowHeight = 120, TileSize = 84, TextLeft = TileSize + 22, SkipWidth = 104;

    /// <summary>The player's goals, for the column of any popup that plays its entrances.</summary>
    /// <param name="at">Seconds after the entrance's start.</param>
    public static GoalsPanel Goals(this Box box, float at)
    {
        const float Height = GoalSlots.Count * RowHeight + Padding;
        var place = box.Area(0, Height);
        var panel = place.SceneObject.Add<GoalsPanel>().Named("Goals").Popping(at);
        panel.Entrance = place.SceneObject.Get<Entrance>()!;

        // It reaches into a card's margins.
        var plate = Box.On(place.Rect).Area(Width, Height);
        plate.Rect.At(0.5f, 0.5f);
        if (box.Surface == Surface.Card) plate.Layer("Plate", Shapes.Panel, Palette.Mist);
        else plate.Layer("Plate", Shapes.Tile);
        var rows = plate.Sheet("Rows");
        rows.SceneObject.Add<RectMask>();
        panel.Rows = [.. Enumerable.Range(0, GoalSlots.Count).Select(index => rows.Goal().At(0.5f, 1, 0, -Padding / 2 - index * RowHeight))];
        return panel.Watch(panel.Follow);
    }

    static GoalView Goal(this Box rows)
    {
        var place = rows.Area(Width - 2 * Padding, RowHeight);
        var view = place.SceneObject.Add<GoalView>().Named("Goal");
        view.CanvasGroup = place.SceneObject.Add<CanvasGroup>();
        var row = place.Sheet("Sliding");
        view.ShowTransform = row.Rect;

        var info = row.Sheet("Info");
        view.InfoLabelCanvasGroup = info.SceneObject.Add<CanvasGroup>();
        view.Tile = info.IconTile("Target", Palette.Blue, TileSize, out view.GoalIcon).At(0, 0.5f);
        view.InfoLabel = info.Heading(size: 34).Size(528, 46).At(0, 0.5f, TextLeft, 22).Fitted().FromLeft();
        view.ProgressBar = info.ProgressBar(264, 22).At(0, 0.5f, TextLeft, -25);
        view.CountLabel = info.Text(size: 30).Size(146, 40).At(0, 0.5f, TextLeft + 276, -25).Fitted().FromLeft();

        var reward = info.Area(112, 44);
        view.Reward = reward.Rect.At(1, 0.5f, -SkipWidth - 12, -25);
        reward.Picture("Coin", 40).At(0, 0.5f);
        view.CurrencyRewardLabel = reward.Heading(size: 34).Size(66, 44).At(1, 0.5f).Fitted().FromLeft();

        view.SkipButton = row.SkipButton();
        view.SkipButtonCanvasGroup = view.SkipButton.SceneObject.GetOrAdd<CanvasGroup>();
        var check = row.IconTile("Check", Palette.Green, TileSize, out _).At(0, 0.5f, TileSize / 2);
        check.Rect.Pivot = new(0.5f);
        view.CheckMark = check.SceneObject.Add<CanvasGroup>();
        return view;
    }

    /// <summary>Two signs in place of a word: a video, and on to the next.</summary>
    static UiButton SkipButton(this Box row)
    {
        var button = row.VideoButton().Small(SkipWidth, 76).At(1, 0.5f, -SkipWidth / 2).Named("SkipGoalButton");
        (button.Rect.Pivot, button.IsInteractable) = (new(0.5f), false);
        button.Label.SceneObject.SetActive(false);
        var signs = Box.On(button.Label.Transform.Parent!);
        signs.Picture("Skip", 28).Color = Palette.Ink;
        return button;
    }
}
