using Dravik.Engine.Scene;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.List;

/// <summary>Stands for what is still locked, and shows how many of the wins that open it are there.</summary>
public sealed class ChallengeProgressView : Component
{
    public UiImage Plate;
    public UiLabel LockLabel;
    public ProgressBar Bar;
    public UiLabel ProgressLabel;

    public void Show(int wins, int needed, Color color, Func<Localization, string> text)
    {
        SceneObject.SetActive(true);
        LockLabel.Localize(text);
        ProgressLabel.Localize(texts => texts.ChallengeScreenCompletedProgress($"{wins}", $"{needed}"));
        (Bar.Value, Bar.Fill.Color, Plate.Color) = ((float)wins / needed, color, color);
    }
}
