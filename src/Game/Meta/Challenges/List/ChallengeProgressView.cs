using Dravik.Engine.Scene;
using Dravik.Meta.Challenges.Daily;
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

    /// <summary>What opens a kind of challenge: wins for the lists, a level for the others; -1 where nothing is asked.</summary>
    public static int UnlockLevel(ChallengeDifficulty difficulty) => difficulty switch
    {
        ChallengeDifficulty.Normal or ChallengeDifficulty.Event => -1,
        ChallengeDifficulty.Hard or ChallengeDifficulty.Timed or ChallengeDifficulty.Memory => ChallengesService.GetWinsNeeded(difficulty),
        ChallengeDifficulty.Endless => Contexts.sharedInstance.config.dravikEndless.UnlockLevel,
        ChallengeDifficulty.TimedWithMoves => DailyChallengeService.Config.UnlockLevel,
        _ => throw new ArgumentOutOfRangeException(nameof(difficulty)),
    };

    public void Show(int wins, int needed, Color color, Func<Localization, string> text)
    {
        SceneObject.SetActive(true);
        LockLabel.Localize(text);
        ProgressLabel.Localize(texts => texts.ChallengeScreenCompletedProgress($"{wins}", $"{needed}"));
        (Bar.Value, Bar.Fill.Color, Plate.Color) = ((float)wins / needed, color, color);
    }
}
