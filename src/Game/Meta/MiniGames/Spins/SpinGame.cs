using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;

namespace Dravik.Meta.MiniGames.Spins;

/// <summary>The rules in which the wheel and the slot machine differ. Both are spun, and pay what stands in front.</summary>
public abstract class SpinGame
{
    /// <summary>As the reports name it.</summary>
    public abstract string Name { get; }

    public abstract bool IsOnLevelEnd { get; }
    public abstract bool IsFirstSpinFree { get; }
    public abstract int ReSpins { get; }
    public abstract (int Start, int Interval) Levels { get; }

    /// <summary>So many prizes from the front of the set are won.</summary>
    public abstract int PrizeCount { get; }

    /// <summary>The one among the blocks.</summary>
    public abstract GameEntity? InLevel { get; }

    public LevelPrize FirstSpin => new(Name, level => new Stored<bool>(FormattableString.Invariant($"Game.MiniGame.{Name}.Spun_{level}")).Value);

    public string Feature => "minigame_" + Name;

    protected static Contexts Contexts => Contexts.sharedInstance;
    protected static MiniGamesConfig Config => Contexts.config.miniGames;

    public abstract MiniGameRewardData[] GenerateRewards();

    /// <summary>The order for the first spin, of the prizes that the model shows already.</summary>
    public abstract MiniGameRewardData[] Mix(MiniGameRewardData[] shown);

    public abstract void CreateInLevel();

    public abstract void OverrideLevelCompletePopup();

    public abstract GameEntity CreateAtLevelEnd();

    public virtual AdCallParameters GetAdReason(bool isInLevel, bool isFirstSpin) => new(Feature, "");

    public virtual RewardSource GetSkinSource(bool isInLevel) => new("mini_game", Name);

    protected GameEntity CreateInLevel(string asset) => Fill(MiniGamesService.CreateLevelMiniGameEntity(Contexts.game, setPosition: true, asset));

    protected GameEntity CreateAtLevelEnd(string asset)
    {
        var entity = Contexts.game.CreateEntity();
        entity.isMiniGame = entity.isCleanUpWithLevel = true;
        entity.AddAsset(asset);
        return Fill(entity);
    }

    GameEntity Fill(GameEntity entity)
    {
        entity.AddMiniGameRewards(GenerateRewards());
        return entity;
    }
}

/// <summary>On the main track: among the blocks, or in the level's last popup.</summary>
public sealed class CreateSpinGameSystem<T>(Contexts contexts) : BaseCreateMiniGamesSystem(contexts) where T : SpinGame, new()
{
    readonly T rules = new();

    protected override bool IsMiniGameLevel() =>
        LevelService.IsOnMainTrack
        && !LevelService.IsReplay
        && rules.InLevel == null
        && IsDue(LevelService.CompletedLevels, rules.Levels.Start, rules.Levels.Interval)
        && !rules.FirstSpin.IsTaken;

    protected override void CreateMiniGame()
    {
        if (rules.IsOnLevelEnd) rules.OverrideLevelCompletePopup();
        else rules.CreateInLevel();
    }
}
