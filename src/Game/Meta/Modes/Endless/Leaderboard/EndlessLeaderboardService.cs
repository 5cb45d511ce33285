/*
 * Works out the player's entry and rank, and makes up the players around them. The score is the
 * number of cleared blocks, so endlessClearedBlocks has to exist before it is asked for. Standings
 * builds the board from these methods and stores the outcome, while LeaderboardUserDataSystem uses
 * the rank methods when the game starts. The stored player holds the score last shown, which can
 * lag behind the current one.
 */
using Dravik.Engine.Drawing;
using Dravik.Meta.Skins;
using Dravik.Puzzle;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Meta.Modes.Endless.Leaderboard;

/// <summary>The player's place among others who are all made up: nothing goes over the network.</summary>
public static class EndlessLeaderboardService
{
    const int DefaultRankSpread = 1000;

    static Contexts Contexts => Contexts.sharedInstance;

    static GameContext Game => Contexts.game;

    static DravikConfig Config => Contexts.config.dravik;

    static RandomService Random => RandomService.Game;

    static string DefaultName => Contexts.app.localization.value.LeaderboardDefaultName;

    public static int GetCurrentLeaderboardScore() => Game.endlessClearedBlocks.Value;

    public static Picture? GetCurrentLeaderboardIcon() => DravikUtil.GetSelectedBlockSkinData(Contexts)?.Icon;

    /// <summary>
    /// Only the name comes from the stored player. Score and icon are current, and Standings finds
    /// the climb by comparing this score with the stored one.
    /// </summary>
    public static LeaderboardPlayerData GenerateCurrentLeaderboardPlayer() =>
        new(Game.hasLeaderboardPlayer ? Game.leaderboardPlayer.Value.Name : DefaultName, GetCurrentLeaderboardScore(), GetCurrentLeaderboardIcon());

    /// <summary>A blank name is the default one.</summary>
    public static void UpdateName(string name)
    {
        // The stored score is kept on purpose: a renaming that brought it up to date would swallow
        // the climb still to be shown.
        var player = Game.hasLeaderboardPlayer ? Game.leaderboardPlayer.Value : GenerateCurrentLeaderboardPlayer();
        Game.ReplaceLeaderboardPlayer(player with { Name = string.IsNullOrWhiteSpace(name) ? DefaultName : name });
    }

    /// <summary>The rank that goes with the score.</summary>
    public static int GetDefaultRank(bool randomize)
    {
        // The cast avoids a whole-number division. The share leads from the min rank to the max
        // rank: were they 9000 and 1000, half the score would give 5000.
        var share = Math.Clamp((float)GetCurrentLeaderboardScore() / Config.LeaderboardMaxStartingScore, 0, 1);
        var rank = (int)(Config.LeaderboardMinStartingRank + (Config.LeaderboardMaxStartingRank - Config.LeaderboardMinStartingRank) * share);
        return Math.Max(1, randomize ? rank - Random.Int(0, DefaultRankSpread) : rank);
    }

    /// <summary>The others have played too.</summary>
    public static int DecreaseRank(int rank) => rank + Random.Int(Config.LeaderboardRankDecreaseMin, Config.LeaderboardRankDecreaseMax);

    public static int GetCurrentLeaderboardRank()
    {
        // Drawn at random once and then stored, so later calls give the same rank.
        if (!Game.hasLeaderboardRank) Game.ReplaceLeaderboardRank(GetDefaultRank(randomize: true));
        return Game.leaderboardRank.Value;
    }

    /// <param name="minDelta1">The neighbour's score is not the same.</param>
    public static LeaderboardPlayerData GetNextPlayer(LeaderboardPlayerData lastPlayer, bool upwards, bool minDelta1 = false)
    {
        // With minDelta1 the difference is at least 1 even if the configured minimum is 0. Going
        // down stops at 0: a score of 3 less 5 gives 0.
        var delta = Random.Int(Math.Max(Config.LeaderboardMinScoreDelta, minDelta1 ? 1 : 0), Config.LeaderboardMaxScoreDelta);
        return GetRandomPlayer(Math.Max(0, lastPlayer.Score + (upwards ? delta : -delta)));
    }

    public static LeaderboardPlayerData GetRandomPlayer(int score) => new(NameGenerator.GetNameCustom(), score, GetIcon(Random));

    public static Picture GetIcon(RandomService random)
    {
        // Gathered on first use and kept in the context. Skins without an icon are left out.
        if (!Game.hasLeaderboardIcons)
            Game.ReplaceLeaderboardIcons([.. Game.GetGroup(GameMatcher.SkinData)
                .Select(skin => skin.skinData.Value).OfType<BlockSkinData>().Select(skin => skin.Icon).OfType<Picture>()]);
        return random.Element(Game.leaderboardIcons.Values);
    }
}
