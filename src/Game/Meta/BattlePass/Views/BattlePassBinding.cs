using Dravik.Engine.Scene;

namespace Dravik.Meta.BattlePass.Views;

/// <summary>Ties a view to a pass. One layout serves all seasons: its parts say here what they take from the pass.</summary>
public sealed class BattlePassBinding : Component, ILateUpdated
{
    Action<BattlePassEntity>? dress, follow;

    /// <summary>None before the view is linked, and after the game has ended.</summary>
    public BattlePassEntity? Pass { get => field is { isEnabled: true } ? field : null; private set; }

    /// <summary>Runs whenever the view gets its pass.</summary>
    public void Dress(Action<BattlePassEntity> step) => dress += step;

    /// <summary>Runs in every frame on screen, so it must allocate nothing.</summary>
    public void Follow(Action<BattlePassEntity> step) => follow += step;

    /// <param name="viewName">For the error.</param>
    public BattlePassEntity? Bind(GameEntity view, string viewName)
    {
        if (view.hasBattlePassBridge) return Bind(view.battlePassBridge.Value);
        Log.Error($"{viewName}: No BattlePass info found.");
        return Pass = null;
    }

    public BattlePassEntity Bind(BattlePassEntity pass)
    {
        Pass = pass;
        dress?.Invoke(pass);
        follow?.Invoke(pass);
        return pass;
    }

    public void LateUpdate()
    {
        if (Pass is { } pass) follow?.Invoke(pass);
    }
}
