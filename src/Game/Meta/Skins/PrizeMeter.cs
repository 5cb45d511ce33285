using System.Globalization;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins;

/// <summary>A prize that fills with colour, beside a bar and its percentage.</summary>
public sealed class PrizeMeter : Component
{
    const float Full = 100, SwellDuration = 1, Swollen = 1.1f;

    public UiImage Icon;

    /// <summary>The icon in its colours, as far as it is filled.</summary>
    public UiImage Fill;

    public Transform ImageGroup;
    public SceneObject Flare;
    public ProgressBar Bar;
    public UiLabel ProgressText;

    Tween? swelling;

    public Picture Prize { set => Icon.Sprite = Fill.Sprite = value; }

    public void Begin(Picture prize, float progress)
    {
        swelling?.Kill();
        (Prize, ImageGroup.LocalScale) = (prize, Vector3.One);
        Flare.SetActive(false);
        Write(progress);
    }

    public void Write(float progress)
    {
        Bar.Value = Fill.Image.FillAmount = progress / Full;
        ProgressText.Localize(texts => texts.SkinProgressProgressLabel(MathF.Round(progress).ToString(CultureInfo.InvariantCulture)));
    }

    public void Swell()
    {
        swelling?.Kill();
        ImageGroup.LocalScale = Vector3.One;
        swelling = ImageGroup.ScaleTo(Swollen, SwellDuration).Ease(Ease.OutElastic).Unscaled();
    }

    public void End(bool isWon)
    {
        Flare.SetActive(isWon);
        if (isWon) Swell();
        ProgressText.LocalizeTextKey = isWon ? Localization.KeySkinProgressUnlockedLabel : Localization.KeySkinProgressLostLabel;
    }
}
