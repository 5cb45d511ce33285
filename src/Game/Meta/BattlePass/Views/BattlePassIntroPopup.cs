/*
 * Introduces a pass in a popup: its name, a turning token block, two lines of explanation and the
 * skins the player can still win. The layout runs first and fills the view's fields; its Dress
 * steps are only stored at that time and run when Link binds the pass. Link then picks the skins
 * for the row, and the button closes the popup, opening the main screen first if that isn't open
 * yet.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.BattlePass.Track;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Views;

/// <summary>Presents a pass and the skins that are still to be won in it, and leads on to its track unless that lies below.</summary>
public sealed class BattlePassIntroPopup : ModalUiPopup, IModalDelegate
{
    public BattlePassBinding Season;
    public SceneObject SkinRow;
    public RewardCell[] Skins;
    public UiButton ContinueButton;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Without a pass the binding has already logged the error, and the skin cells stay as the
        // layout made them.
        if (Season.Bind(entity, nameof(BattlePassIntroPopup)) is not { } pass) return;
        var rewards = pass.Config.Levels.SelectMany(level => (BattlePassRewardConfiguration[])[level.Free, level.Premium]);
        // Settling comes before the type filter: a skin the player already owns has turned into a
        // coin reward by then and drops out. The order stays level by level, free before premium.
        var skins = rewards.Select(BattlePassService.Instance.Settle).OfType<SkinBattlePassRewardConfiguration>().ToList();
        SkinRow.SetActive(skins.Count > 0);
        foreach (var (index, cell) in Skins.Index())
        {
            // With three skins, cells 0 to 2 are on and 3 and 4 are off. Skins beyond the number
            // of cells are not shown.
            cell.SceneObject.SetActive(index < skins.Count);
            if (index < skins.Count) cell.Show(BattlePassService.Instance.GetInitializeRewardData(skins[index]).Sprite);
        }
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        Entrance.Hide(SceneObject);
        Entrance.Play(SceneObject);
    }

    /// <summary>
    /// A named method and not a lambda, because RemoveListeners has to pass an equal delegate to
    /// take it off again.
    /// </summary>
    public void AddListeners() => ContinueButton.AddClickListener(Continue);

    public void RemoveListeners() => ContinueButton.RemoveClickListener(Continue);

    void Continue(UiButtonBase button)
    {
        // Clicks can still arrive once the popup is closed or its entity is gone; they must not
        // open the screen or close it a second time.
        if (IsClosed || LinkedEntity.isDestroyed) return;
        // If the popup was opened from the main screen, that screen still lies below and closing
        // is enough.
        if (Season.Pass is { } pass && !ModalService.HasModal<BattlePassMainScreenView>()) BattlePassService.ShowMainScreen(pass);
        LinkedEntity.Close();
    }
}

static class BattlePassIntroPopupLayout
{
    const float BlockSize = 440;

    /// <summary>
    /// Five asset names lead to the same layout; what differs between seasons comes from the bound
    /// pass.
    /// </summary>
    [Blueprint("BattlePassIntroPopup"), Blueprint("VadPassIntroPopup"), Blueprint("EasterPassIntroPopup")]
    [Blueprint("ValentinePassIntroPopup"), Blueprint("XmasPassIntroPopup")]
    static SceneObject Popup()
    {
        var stage = Build.Stage(out BattlePassIntroPopup view, Palette.Blue);
        var season = view.Season = stage.SeasonStage();
        var heading = stage.Column(4);
        heading.Rising(at: 0.1f).Text("BattlePass.IntroScreen.Title", 52);
        heading.Rising(at: 0.2f).Title(size: 112).Fitted().Naming(season);

        var light = stage.Area(BlockSize, BlockSize);
        // Sizes derive from BlockSize: the glow is 880 wide and the model 704, so both reach
        // beyond the area of 440 that they take up in the column.
        light.Glow(2 * BlockSize, Palette.White.WithAlpha(0.45f));
        var block = light.Model(null, 1.6f * BlockSize, 1.6f * BlockSize, 3, new(24, -35, 0)).At(0.5f, 0.5f);
        season.Dress(pass => block.Blueprint = CoinMultiplierPopupLayout.OnTurntable(pass.Config.TokenBlockAsset));

        var card = stage.Rising(at: 0.35f).Section(28, 36);
        Line(card, row => row.TokenDisc(season, 108), "Dravik.BattlePass.IntroScreen.DescriptionGetTokens");
        Line(card, row => row.Picture("Gift", 108), "Dravik.BattlePass.IntroScreen.DescriptionClaimRewards");
        var skins = card.Row(16);
        view.SkinRow = skins.SceneObject;
        // The number of cells is set only here; Link goes by the length of this array.
        view.Skins = [.. Enumerable.Range(0, 5).Select(_ => skins.RewardCell(158, 158))];
        foreach (var cell in view.Skins) cell.Icon.Size(122, 122);

        view.ContinueButton = Box.Glint(stage.Rising(at: 0.5f).Button("Dravik.BattlePass.IntroScreen.OkButton")).OnEscape();
        return stage;
    }

    /// <summary>
    /// The picture is passed as an action that draws into the row, and it runs before the heading
    /// is added so that it comes first.
    /// </summary>
    static void Line(Box card, Action<Box> picture, string key)
    {
        var row = card.Row(28);
        row.Rect.Grow();
        picture(row);
        row.Heading(key, 40).FromLeft();
    }
}
