/*
 * Builds the banner that NotificationManager creates by the name "NotificationBanner", and fills
 * in the card and label fields that NotificationBannerView.Link needs.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.App.Notifications;

static class NotificationBannerLayout
{
    [Blueprint("NotificationBanner")]
    static SceneObject Banner()
    {
        var banner = Build.View(out NotificationBannerView view);
        // Lets clicks through to the game below.
        banner.SceneObject.Add<CanvasGroup>().BlocksRaycasts = false;
        var card = new Box(banner.Add("Card", 1000, 0), Surface.Card).FromLeft(32, new(40, 48, 32, 32));
        card.SceneObject.Add<Image>().Picture = Shapes.Card;
        card.SceneObject.Add<FitContent>();
        // The card hangs from the middle of the top edge: the view's negative offsets bring it
        // down into the screen, positive ones lift it out.
        view.Card = card.Rect.At(0.5f, 1);
        card.Picture("Logo").Size(128, 128);
        var lines = card.Column(4);
        lines.Rect.Width(752);
        view.Title = lines.Heading(size: 46).FromLeft().Grow();
        view.Subtitle = lines.Heading(size: 38).FromLeft().Grow();
        view.Body = lines.Text(size: 38).FromLeft().Grow();
        return banner;
    }
}
