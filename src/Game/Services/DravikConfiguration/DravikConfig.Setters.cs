/*
 * Passes reads and writes straight through to the setting named after Set and stores nothing
 * itself. JsonIgnore keeps these aliases out of JSON, where a setting would otherwise stand twice.
 */
using System.Text.Json.Serialization;
using Dravik.Levels.Flow;

namespace Dravik.Services.DravikConfiguration;

// What debug options change for the rest of a run.
public sealed partial class DravikConfig
{
    [JsonIgnore]
    public bool SetChallengeOfferOnLevelComplete { get => ChallengeOfferOnLevelComplete; set => ChallengeOfferOnLevelComplete = value; }

    [JsonIgnore]
    public bool SetChallengeRvUnlock { get => ChallengeRvUnlock; set => ChallengeRvUnlock = value; }

    [JsonIgnore]
    public int SetLeaderboardUiVariant { get => LeaderboardUiVariant; set => LeaderboardUiVariant = value; }

    /// <summary>The number of levels follows the set.</summary>
    [JsonIgnore]
    public int SetActiveLevelSet
    {
        get => ActiveLevelSet;
        set
        {
            var contexts = Contexts.sharedInstance;
            // The set is looked up first, so if that throws, level count and setting both keep
            // their old values.
            contexts.game.ReplaceLevelCount(LevelService.GetLevelSet(contexts, value).LevelCount);
            ActiveLevelSet = value;
        }
    }
}
