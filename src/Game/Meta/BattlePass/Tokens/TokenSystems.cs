/*
 * Takes token requests from receipt to report in three systems that read the same entities. The
 * booster multiplies the amounts, the next system sums them into one grant per pass, and the last
 * reports them and ends the requests. They have to run in this order, with BattlePassLevelUpSystem
 * before the report, or the reported level would lack these tokens.
 */
using Dravik.Services.Analytics;

namespace Dravik.Meta.BattlePass.Tokens;

/// <summary>Acts on tokens as they come in.</summary>
public abstract class TokensReceivedSystem(Contexts contexts) : ReactiveSystem<BattlePassEntity>(contexts.battlePass)
{
    protected override Collector<BattlePassEntity> GetTrigger(Context<BattlePassEntity> context) => context.CreateCollector(BattlePassMatcher.TokensReceived);

    protected override bool Filter(BattlePassEntity entity) => entity is { hasTokensReceived: true, hasBattlePassId: true };
}

public sealed class BattlePassApplyBoosterToTokensReceivedSystem(Contexts contexts) : TokensReceivedSystem(contexts)
{
    protected override void Execute(List<BattlePassEntity> requests)
    {
        // The amount is changed in place, so both later systems see it: 10 tokens under a booster
        // of 2 are granted and reported as 20. Requests without a boosted pass stay as they are.
        foreach (var request in requests)
#pragma warning disable DRV002 // The systems below read it in this frame, which is its last.
            if (request.Pass is { hasBattlePassTokensBooster: true } pass) request.tokensReceived.ReceivedTokens *= pass.battlePassTokensBooster.Value;
#pragma warning restore DRV002
    }
}

/// <summary>What a pass gets in one frame is one award.</summary>
public sealed class UpdateTokensAmountSystem(Contexts contexts) : TokensReceivedSystem(contexts)
{
    readonly BattlePassContext battlePass = contexts.battlePass;

    protected override void Execute(List<BattlePassEntity> requests)
    {
        // Requests of 5 and 7 for the same id become one grant of 12, and so one award to show.
        foreach (var ofPass in requests.GroupBy(request => request.battlePassId.Value))
            battlePass.CreateGrantTokensEntity(ofPass.Key, ofPass.Sum(request => request.tokensReceived.ReceivedTokens));
    }
}

/// <summary>Reports tokens as boosted, with the level that they have led to. That is the end of their request.</summary>
public sealed class BattlePassCurrencyReceivedSystem(Contexts contexts) : TokensReceivedSystem(contexts)
{
    protected override void Execute(List<BattlePassEntity> requests)
    {
        foreach (var request in requests)
        {
            // Set before the pass is checked, so requests of a vanished pass end too. The entity's
            // destruction is also what drops the debt that TokenReward.Grant keeps open until the
            // tokens are counted.
            request.isBattlePassDestroyed = true;
            if (request.Pass is not { } pass) continue;
            Tracking.Instance.TrackBattlePassTokensReceived(
                pass.Config, request.tokensReceived.Source, request.tokensReceived.ReceivedTokens, pass.battlePassLevel.Value, pass.hasBattlePassTokensBooster);
        }
    }
}
