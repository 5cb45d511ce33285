using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Meta.BattlePass.Track;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.BattlePass.Views;

/// <summary>One level of the track: its number between its two rewards, and the way up to it.</summary>
public sealed class BattlePassRewardUiViewCell : Component
{
    public const string Asset = "BattlePassUIViewCell";

    BattlePassRewardLevelColors colors;

    public UiImage Way;
    public UiImage WayGone;
    public UiImage LevelPlate;
    public UiLabel LevelLabel;
    public UiImage LineToFreemium;
    public UiImage LineToPremium;
    public BattlePassRewardButtonView FreemiumView;
    public BattlePassRewardButtonView PremiumView;

    public void Setup(BattlePassEntity pass, BattlePassEntity free, BattlePassEntity premium, Tooltip notice)
    {
        colors = pass.Config.BattlePassRewardLevelCenterpiece;
        (Way.Color, WayGone.Color) = (colors.LockedBackgroundColor, colors.UnlockedBackgroundColor);
        LevelLabel.Text = $"{free.battlePassRewardLevel.Value + 1}";
        Setup(FreemiumView, LineToFreemium, free);
        Setup(PremiumView, LineToPremium, premium);

        void Setup(BattlePassRewardButtonView button, UiImage line, BattlePassEntity reward)
        {
            var isThere = reward.battlePassRewardData.Value is not EmptyBattlePassRewardConfiguration;
            button.SceneObject.SetActive(isThere);
            line.SceneObject.SetActive(isThere);
            if (isThere) button.Setup(pass, reward, notice);
        }
    }

    /// <param name="share">Of the way from the level below.</param>
    public void ShowProgress(float share, bool isReached)
    {
        WayGone.Rect.AnchorMax = new(1, share);
        (LevelPlate.Color, LevelLabel.Tint) = isReached
            ? (colors.UnlockedBackgroundColor, colors.UnlockedTextColor)
            : (colors.LockedBackgroundColor, colors.LockedTextColor);
        LineToFreemium.Color = LineToPremium.Color = LevelPlate.Color;
    }
}

static class BattlePassTrackLayout
{
    /// <summary>From the middle of the track to that of a reward.</summary>
    public const float Aside = 292;

    const float Height = 290, CellWidth = 360, CellHeight = 216, Disc = 96;

    [Blueprint(BattlePassRewardUiViewCell.Asset)]
    static SceneObject Row()
    {
        var row = Build.Part(out BattlePassRewardUiViewCell view, 1080, Height, Surface.Stage);
        view.Way = row.Bar(24, Height - Disc + 8, 0, -Height / 2);
        view.WayGone = new Box(view.Way.SceneObject, Surface.Stage).Layer("WayGone", null);
        view.LineToFreemium = row.Bar(72, 8, -76, 0);
        view.LineToPremium = row.Bar(72, 8, 76, 0);

        var level = row.Area(Disc, Disc);
        level.Rect.At(0.5f, 0.5f);
        view.LevelPlate = level.Layer("Plate", Shapes.Pill);
        view.LevelLabel = level.Heading(size: 42).Size(Disc, Disc).At(0.5f, 0.5f);

        view.FreemiumView = row.Reward(-Aside, "Down");
        view.PremiumView = row.Reward(Aside, "Video");
        return row;
    }

    static UiImage Bar(this Box row, float width, float height, float x, float y)
    {
        var bar = row.Add<UiImage>("Bar", width, height).At(0.5f, 0.5f, x, y);
        bar.Image.CatchesPointer = false;
        return bar;
    }

    static BattlePassRewardButtonView Reward(this Box row, float x, string readyIcon)
    {
        var cell = row.RewardCell(CellWidth, CellHeight).At(0.5f, 0.5f, x);
        var view = cell.SceneObject.Add<BattlePassRewardButtonView>();
        (view.Cell, view.Pulse, cell.ReadyIcon) = (cell, cell.SceneObject.Add<UiScaleBounce>(), readyIcon);

        var face = Box.On(cell.Face);
        view.Shine = face.Layer("Shine", new RoundedPicture { Radius = Shapes.PanelRadius, Shadow = new(0, 44, Palette.Yellow) }, Palette.Yellow);
        view.Shine.Transform.SetAsFirstSibling();
        view.Caption = face.Heading(size: 30).Size(CellWidth - 40, 44).At(0.5f, 0, 0, 14).Fitted();
        view.TutorialFinger = face.Picture("Cursor", 130).At(1, 0, 10, -64).Named("TutorialFinger");
        view.TutorialFinger.SceneObject.SetActive(false);
        return view;
    }
}
