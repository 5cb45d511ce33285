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
