using Dravik.App.UserData;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.List;

/// <summary>Leads to the lists. Its mark calls while a challenge that the player can see there can be bought.</summary>
public sealed class OpenChallengesButton : Component
{
    public TileButton Button;

    static Contexts Contexts => Contexts.sharedInstance;

    protected override void OnEnabled()
    {
        BackendService.Instance.GetWallet().OnBalanceChanged += OnBalanceChanged;
        UpdateNotification();
    }

    protected override void OnDisabled() => BackendService.Instance.GetWallet().OnBalanceChanged -= OnBalanceChanged;

    void OnBalanceChanged(string currency, int balance) => UpdateNotification();

    void UpdateNotification()
    {
        // The menu of a game that has ended may hear the next one's wallet being read.
        if (!Contexts.config.hasChallengeConfig) return;
        var preview = Contexts.config.challenge.PreviewLevels;
        var isPreview = ChallengesService.GetCompletedNormalChallengesCount() < preview;
        Button.Mark.Toggle(ChallengesService.GetAffordableChallenges(Contexts).Exists(challenge => !isPreview || challenge.challengeLevel.Value < preview));
    }
}

public static class OpenChallengesLayout
{
    /// <summary>It is there from the first challenge on.</summary>
    public static TileButton OpensChallenges(this TileButton tile)
    {
        tile.SceneObject.Add<OpenChallengesButton>().Button = tile;
        return tile.Named("OpenChallengesButton")
            .Clicking(() => ChallengesService.OpenList(ChallengeDifficulty.Normal))
            .ShownWhile(ChallengesService.AreChallengesOpen);
    }
}
