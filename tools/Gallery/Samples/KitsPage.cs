/*
 * Builds one screen that holds all the kits and then sets them going from scripts. Screen lays the
 * parts out and keeps those that are needed later in the fields of Page; Install starts the parts
 * that every sample shows. With adds one more step after Install, and there Resolve or a container
 * builder turns an installer into the object that plays the effect. The Screen blueprint must
 * therefore have run before any script looks for Page or a kit.
 */
using Dravik.Engine.Drawing;
using Dravik.Meta.InventoryCoins;
using Dravik.Services.Utilities;
using Dravik.UiKits.Alerts;
using Dravik.UiKits.Buttons;
using Dravik.UiKits.Confetti;
using Dravik.UiKits.Facades;
using Dravik.UiKits.MeshImages;
using Dravik.UiKits.Popups;
using Dravik.UiKits.ProgressBars;
using Dravik.UiKits.ReceiveRewards;
using Dravik.UiKits.Scrolling;
using Dravik.UiKits.ViewStack;
using Dravik.Util.Injection;

namespace Dravik.Tools.Gallery;

/// <summary>The kits that a container puts together, beside the game's own parts; each sample installs one.</summary>
static class KitsPage
{
    static Sample Kits => new("KitsScreen") { Then = Install, Seconds = 1.3f };

    /// <summary>
    /// The popup's pivot is switched off when the screen is built, so the popup appears only in the
    /// sample that installs and shows it. It is shown without the instant flag, and the picture is
    /// taken a second later.
    /// </summary>
    static Sample KitsPopup => With(visit => visit.Find<Page>().Popup.Install().Value.SetVisible(true, false, default), seconds: 1);

    static Sample KitsRewards => With(visit =>
    {
        var rewards = Resolve<IReceiveRewardsUiInteractor, ReceiveRewardsUiConfiguration>(visit.Find<Page>().Rewards, ReceiveRewardsLayout.UsualConfiguration);
        // Three petitions worth 25, 50 and 75, each with a callback that does nothing. They are
        // handed over before the animation is played.
        rewards.SetPetitions([.. Enumerable.Range(1, 3).Select(i => new ReceiveRewardPetitionData(ReceiveRewardsLayout.Reward(25 * i), default, null, () => { }))]);
        rewards.PlayReceiveRewardsAnimation();
    }, seconds: 1.4f);

    static Sample KitsConfetti => With(visit =>
        Resolve<IConfetiUiInteractor, ICameraFacade>(visit.Find<ConfetiUiInstaller>(), NopCameraFacade.Instance).ResetPositionAndPlay(), seconds: 0.4f);

    static Sample KitsCoins => With(visit =>
    {
        // The shared services, with a frame service on a scene object of its own, are set up
        // before the container is built and the coins are awarded.
        SetupBrindleUtilsServicesUseCase.Execute(false, 1, new SceneObject("Frame").Add<UiFrameService>(), new());
        DiContainerBuilder.BuildFromInstallers(visit.Find<CoinsInstaller>()).Resolve<ICoinsService>().AwardCoins(120);
    }, seconds: 1.2f);

    [Blueprint("KitsScreen")]
    static SceneObject Screen()
    {
        var screen = Build.Screen(out Page page, "Kits", canGoBack: false);
        var list = screen.Column(40, new(48, 0));
        var section = list.Section();
        var buttons = section.Row(64);
        new Box(buttons.AnimatedButton("Settings").SceneObject, Surface.Card).AlertKit();
        page.OwnMark = new Box(buttons.IconButton("Settings").SceneObject, Surface.Card).Badge();
        section.ProgressBarKit();
        section.ProgressBar().Value = 0.53f;
        var meshes = section.Row(64);
        // The first diamond has no texture and shows plain orange; the second has the coin picture
        // stretched over it.
        Flat(meshes, null).Image.Color = Palette.Orange;
        Flat(meshes, Picture.Find("Coin"));

        screen.SnappingRow(1080, 480, out var row);
        foreach (var prize in (string[])["Coin", "Bomb", "GoldStar", "Bomb", "Coin"]) row.Card(320, 400).Picture(prize, 180).At(0.5f, 0.5f);

        screen.Whole.ConfettiKit();
        screen.Whole.CoinsKit();
        page.Rewards = screen.Whole.ReceiveRewardsKit();
        page.Popup = screen.Whole.PopupKit(out var card);
        card.Emblem("GoldStar");
        card.Title("A popup kit");
        card.Text("It comes and goes like the game's own.");
        card.Button("Continue");
        page.Popup.Pivot.SetActive(false);
        return screen;
    }

    static MeshImage Flat(Box box, Picture? texture)
    {
        var image = box.Add<MeshImage>("Mesh", 200, 200);
        // The corners run top, right, bottom, left, and the triangles 0-1-2 and 0-2-3 share the
        // edge from top to bottom. As all coordinates lie between 0 and 1, they serve as texture
        // coordinates too.
        Vector3[] corners = [new(0.5f, 1, 0), new(1, 0.5f, 0), new(0.5f, 0, 0), new(0, 0.5f, 0)];
        (image.Mesh, image.Uvs, image.Texture) = (new("Diamond", corners, new Vector3[4], [0, 1, 2, 0, 2, 3]), [.. corners.Select(Vector.AsVector2)], texture);
        return image;
    }

    /// <summary>
    /// Joined delegates run in order, so Install has finished before the sample's own step begins.
    /// </summary>
    static Sample With(Action<Visit> then, float seconds) => new("KitsScreen") { Then = Install + then, Seconds = seconds };

    static void Install(Visit visit)
    {
        var bar = visit.Find<ProgressBarUiContext>().Install().Value;
        bar.SetVisible(true, instantly: true, default);
        bar.SetProgressNormalized(0.53f, instantly: true);
        visit.Find<AlertUiContext>().Install().Value.PlayAlert();
        visit.Find<Page>().OwnMark.Play();
        visit.Find<HorizontalScrollRectCenterElementSelector>().SetSelectedElement(2);
    }

    /// <summary>
    /// Installs a kit beside a single binding, the one instance it needs from outside, and returns
    /// the kit's resolved value.
    /// </summary>
    static TKit Resolve<TKit, TNeed>(IInstaller kit, TNeed need) =>
        new DiContext<TKit>(kit).Install(new CallbackInstaller(builder => builder.Bind<TNeed>().FromInstance(need))).Value;

    sealed class Page : ModalUiScreen
    {
        /// <summary>
        /// These fields are null until Screen fills them in; scripts reach them by finding the
        /// Page.
        /// </summary>
        public UiNotification OwnMark = null!;
        public PopupUiContext Popup = null!;
        public ReceiveRewardsUiInstaller Rewards = null!;
    }
}
