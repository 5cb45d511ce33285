/*
 * Offers debug options for the passes. Each season's class passes its theme and a short countdown
 * to SeasonCheats, which looks up the pass anew for each use and changes it or opens its popups.
 * With guards the actions against a missing pass, while the two number options read 0 then.
 */
using Dravik.Meta.BattlePass.Lifecycle;
using Dravik.Meta.BattlePass.Tokens;

namespace Dravik.Meta.BattlePass.Seasons;

[Category("Season pass")]
public sealed class BattlePassCheats : IRovudezDebugOption
{
    /// <summary>From the next start on the tracks count as unseen.</summary>
    public void ClearPlayerPrefs() => BattlePassKeys.ClearAll(keys => keys.MainScreenSeen);
}

/// <summary>The same options for every season. Without its pass they do nothing.</summary>
public abstract class SeasonCheats(BattlePassThemeConfiguration theme, double shortCountdown) : IRovudezDebugOption
{
    /// <summary>
    /// Seconds that the booster has left after SetTokensBoosterCountdownTo3Seconds.
    /// </summary>
    const int BoosterRest = 3;

    BattlePassEntity? Pass => new BattlePassConfigReference(theme).Pass;

    public int TokenAmount
    {
        get => Pass?.battlePassTokenAmount.Value ?? 0;
        // Negative input becomes 0. This overwrites the amount on the pass directly, whereas Add
        // asks for a grant through an entity of its own.
        set => Pass?.ReplaceBattlePassTokenAmount(Math.Max(0, value));
    }

    public int BattlePassLevel
    {
        get => Pass?.battlePassLevel.Value ?? 0;
        // The upper bound is included: Levels.Length stands for a finished track, the same value
        // that buying all rewards sets.
        set => With(pass => pass.ReplaceBattlePassLevel(Math.Clamp(value, 0, pass.Config.Levels.Length)));
    }

    public void Add100Tokens() => Add(100);

    public void Add10Tokens() => Add(10);

    public void ResetTokens() => TokenAmount = 0;

    public void PrintRcValues() => With(pass => Log.Info($"Battle pass Remote Config Values\nBattlePass_BattlePassEnabled={pass.Config.BattlePassEnabled}\n"
        + $"BattlePass_CountdownMinutesTillUrgency={pass.Config.CountdownMinutesTillUrgency}\n        "));

    public void IntroPopup() => With(pass => BattlePassService.ShowIntroPopup(pass));

    public void MainScreenPopup() => With(pass => BattlePassService.ShowMainScreen(pass));

    public void IapSuccessPopup() => With(pass => BattlePassService.ShowIapSuccessPopup(pass));

    public void SetCountdownToAFewSeconds() => With(pass =>
    {
        // A pass without a countdown isn't given one; only a running one is shortened.
        if (pass.hasBattlePassCountdown) pass.ReplaceBattlePassCountdown(shortCountdown);
    });

    /// <summary>
    /// Start takes the moment the booster began, so it is dated back. With a duration of 3600
    /// seconds it began 3597 seconds ago and has 3 left.
    /// </summary>
    public void SetTokensBoosterCountdownTo3Seconds() =>
        With(pass => BattlePassTokensBoosterSystem.Start(pass, TimeService.Instance.UtcNow.AddSeconds(BoosterRest - pass.Config.TokensBoosterDurationSeconds)));

    void Add(int tokens) => With(pass => Contexts.sharedInstance.battlePass.CreateGrantTokensEntity(pass.Config.Id, tokens));

    /// <summary>
    /// Looks the pass up once and hands that one to the action, so it can't be null inside.
    /// </summary>
    void With(Action<BattlePassEntity> act)
    {
        if (Pass is { } pass) act(pass);
    }
}

[Category("Season pass: Moonlight")]
public sealed class VadCheats() : SeasonCheats(SeasonThemes.Vad, shortCountdown: 3);

[Category("Season pass: Easter")]
public sealed class EasterCheats() : SeasonCheats(SeasonThemes.Easter, shortCountdown: 10);

[Category("Season pass: Valentine")]
public sealed class ValentineCheats() : SeasonCheats(SeasonThemes.Valentine, shortCountdown: 10);

[Category("Season pass: Christmas")]
public sealed class XmasCheats() : SeasonCheats(SeasonThemes.Xmas, shortCountdown: 10);
