using Dravik.App.Config;

namespace Dravik.Meta.BattlePass.Seasons;

// A class for each season, for values from outside are named after it: "VadBattlePass_DurationSeconds".

public sealed class VadBattlePassConfig : BattlePassConfig
{
    public override BattlePassThemeConfiguration Theme => SeasonThemes.Vad;
}

public sealed class EasterBattlePassConfig : BattlePassConfig
{
    public override BattlePassThemeConfiguration Theme => SeasonThemes.Easter;
}

public sealed class ValentineBattlePassConfig : BattlePassConfig
{
    public override BattlePassThemeConfiguration Theme => SeasonThemes.Valentine;
}

public sealed class XmasBattlePassConfig : BattlePassConfig
{
    public override BattlePassThemeConfiguration Theme => SeasonThemes.Xmas;
}

/// <summary>Makes the pass of a season's current or next window.</summary>
public sealed class SeasonInitializeSystem<T>(Contexts contexts, string file, Action<T> publish) : IInitializeSystem where T : BattlePassConfig
{
    public void Initialize()
    {
        var config = ConfigFile.Load<T>(file);
        config.EnterWindow(TimeService.Instance.UtcNow);
        publish(config);
        contexts.battlePass.CreateBattlePassEntity(config);
    }
}
