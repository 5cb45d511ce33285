/*
 * Builds the two places where lives are seen: a row that a screen can add to its own box, and the
 * store popup, made under the name that LifeService.OpenStore asks for. Both fill a LifeUiView
 * with hearts and a timer text, which that view keeps current. The popup also hands its two
 * buttons to LifeStorePopupView.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Lives;

public static class LivesLayout
{
    /// <summary>As many as a configuration may ask for.</summary>
    const int MostHearts = 10;

    /// <summary>One line for a screen, with the way to the store.</summary>
    public static LifeUiView Lives(this Box box)
    {
        var row = box.Row(24);
        row.Rect.Height(84);
        var view = row.SceneObject.Add<LifeUiView>();
        view.Hearts = row.Hearts(52);
        view.TimerLabel = row.Text(size: 36).Fitted();
        var store = row.IconButton("Plus", 68).Named("StoreButton").ShownWhile(() => !LifeService.AreFull);
        store.AddClickListener(_ => LifeService.OpenStore());
        return view;
    }

    [Blueprint(LifeService.StorePopup)]
    static SceneObject Store()
    {
        var popup = Build.Popup(out LifeStorePopupView view);
        var emblem = popup.EmblemArea(260);
        emblem.Picture("HeartFull", 300).At(0.5f, 0.5f, 0, -2);
        // The smaller red heart lies over the larger one, which shows as a rim around it.
        emblem.Picture("HeartFull", 260).At(0.5f, 0.5f).Color = Palette.Red;
        popup.Title("Life.Store.Popup.Title");
        popup.Text("Life.Store.Popup.Description");

        var panel = popup.Section(12, 36);
        var lives = panel.SceneObject.Add<LifeUiView>();
        lives.LifeLabel = emblem.Label(null, UiLabelStyle.StageTitle, 112).Size(200, 140).At(0.5f, 0.5f, 0, 8);
        lives.Hearts = panel.Hearts(96);
        lives.TimerLabel = panel.Text(size: 42).Fitted();

        view.GetButton = Box.Glint(popup.VideoButton());
        // It has no text yet: LifeStorePopupView.Link writes the title and price, or hides the
        // button.
        view.FillButton = popup.Button(null, UiButtonStyle.Accent1, "HeartFull");
        return popup;
    }

    static UiImage[] Hearts(this Box box, float size)
    {
        var row = box.Row(size * 0.12f);
        // All ten are made whatever the maximum is, because LifeUiView hides the surplus and finds
        // a heart by its life's number.
        return [.. Enumerable.Range(0, MostHearts).Select(_ => row.Picture("HeartFull", size))];
    }
}
