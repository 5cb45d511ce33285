using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Rank;

/// <summary>The way from one rank to the next, each on a badge of its own colour. Whoever owns it tells it the numbers.</summary>
public sealed class LevelUpBar : Component
{
    const float PunchScale = 0.2f, Duration = 0.3f;

    public UiLabel LevelLeftLabel;
    public UiImage LevelLeftSprite;
    public UiLabel LevelRightLabel;
    public UiImage LevelRightSprite;
    public UiImage Foreground;

    /// <summary>Rounds off the end of the filled part.</summary>
    public UiImage Tip;

    Sequence? sequence;
    (Color Left, Color Right) colors;
    int? level;
    (int Level, float Progress)? afterRankUp;

    /// <summary>Rank by rank, and then from the beginning again.</summary>
    public Color GetColor(int level) => Contexts.sharedInstance.config.dravikEndless.EndlessLevelColors.GetAtIndexWrapped(level);

    /// <summary>For owners that only hear of the empty bar of a new rank: the old one runs full first.</summary>
    public void Show(int newLevel, float progress)
    {
        if (newLevel == level + 1)
        {
            var isRising = afterRankUp != null;
            afterRankUp = (newLevel, progress);
            if (!isRising) UpdateLevelProgress(1).OnComplete(FinishRankUp);
            return;
        }
        afterRankUp = null;
        if (newLevel != level) Begin(newLevel, level == null ? progress : 0);
        UpdateLevelProgress(progress);
    }

    public void UpdateLevel(int newLevel)
    {
        level = newLevel;
        (LevelLeftLabel.Text, LevelRightLabel.Text) = (newLevel.ToText(), (newLevel + 1).ToText());
        (LevelLeftSprite.Color, LevelRightSprite.Color) = (GetColor(newLevel), GetColor(newLevel + 1));
        SetColors(LevelLeftSprite.Color, LevelRightSprite.Color);
        LevelLeftSprite.Transform.LocalScale = LevelRightSprite.Transform.LocalScale = Vector3.One;
    }

    public Sequence UpdateLevelProgress(float newProgress)
    {
        sequence?.Kill();
        LevelLeftSprite.Transform.LocalScale = LevelRightSprite.Transform.LocalScale = Vector3.One;
        sequence = Tweens.Sequence().Target(this).Append(Tweens.To(() => Foreground.Image.FillAmount, Fill, newProgress, Duration).Ease(Ease.OutSine));
        if (newProgress >= 1) sequence.Append(LevelRightSprite.Transform.PunchScale(new(PunchScale), Duration, vibrato: 0, elasticity: 0));
        return sequence;
    }

    public void SetColors(Color left, Color right)
    {
        colors = (left, right);
        Foreground.Sprite = new ImageSlicedGradient(LevelUpBarLayout.FillShape, left, right);
        Fill(Foreground.Image.FillAmount);
    }

    /// <summary>A rank-up that a popup has covered is shown again.</summary>
    protected override void OnDisabled()
    {
        if (afterRankUp != null) sequence?.Kill();
        afterRankUp = null;
    }

    void FinishRankUp()
    {
        var (newLevel, progress) = afterRankUp!.Value;
        afterRankUp = null;
        Begin(newLevel, 0);
        UpdateLevelProgress(progress).Join(LevelLeftSprite.Transform.PunchScale(new(PunchScale), Duration, vibrato: 0, elasticity: 0));
    }

    void Begin(int newLevel, float share)
    {
        UpdateLevel(newLevel);
        Fill(share);
    }

    void Fill(float share)
    {
        Foreground.Image.FillAmount = share = Math.Clamp(share, 0, 1);
        Tip.Rect.AnchorMin = Tip.Rect.AnchorMax = new(share, 0.5f);
        Tip.Color = Color.Lerp(colors.Left, colors.Right, share);
    }
}
