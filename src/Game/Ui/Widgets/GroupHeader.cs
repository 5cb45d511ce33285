using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Texts;

namespace Dravik.Ui.Widgets;

/// <summary>The first line of an open group: its name, and how many of its levels are done.</summary>
public sealed class GroupHeader : Component
{
    public UiLabel Title;
    public ProgressBar Bar;
    public UiLabel Count;

    public void Show(Func<Localization, string> name, int done, int size, Color color)
    {
        Title.Localize(name);
        Count.Localize(texts => texts.ChallengeGroupVariantBarLabel($"{done}", $"{size}"));
        (Bar.Value, Bar.Fill.Color) = ((float)done / Math.Max(1, size), color);
    }
}

public static class GroupPages
{
    public static GroupHeader GroupHeader(this Box card)
    {
        var line = card.Row(24, new(12, 0));
        line.Rect.Height(88).Grow();
        var header = line.SceneObject.Add<GroupHeader>();
        header.Title = line.Heading(size: 48).Fitted().FromLeft();
        header.Bar = line.ProgressBar(230, 32).Size(230, 32);
        header.Count = line.Quiet(36).Size(130, 48);
        return header;
    }

    /// <summary>Empties a page of a list and takes it to its top.</summary>
    /// <param name="entries">What its rows or tiles stand in.</param>
    public static void Restart(this ScrollView page, Transform entries, bool isShown)
    {
        foreach (var old in entries.Children.ToArray())
        {
            old.SceneObject.SetActive(false);
            old.SceneObject.Destroy();
        }
        page.SceneObject.SetActive(isShown);
        page.Content.AnchoredPosition = page.Velocity = default;
    }
}
