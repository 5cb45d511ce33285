/*
 * Gathers the handlers for each kind of battle pass reward and hands them to the service. Install
 * lets the plug-ins fill a fresh BattlePassPluginInstallerData, adds the handlers for templates
 * itself and then injects the whole. Handlers are found by the reward's type, in three tables: one
 * grants, one describes, one tells what a reward comes to now. BattlePassPlugin fills all three
 * for its type, so a new kind needs only a subclass and a place in AllKinds.
 */
using Dravik.Meta.Rank;
using Dravik.Meta.Skins;
using Dravik.Ui.Views;
using Dravik.Util.Visitors;

namespace Dravik.Meta.BattlePass.Track;

/// <summary>The kinds of reward that a pass can pay. Of two plug-ins for one kind the later one holds.</summary>
public sealed class BattlePassInstaller(params IBattlePassPluginInstaller[] plugins)
{
    /// <summary>
    /// The skin kinds share one plug-in class and differ by configuration type, which keeps their
    /// handlers apart.
    /// </summary>
    public static BattlePassInstaller AllKinds { get; } = new(
        new CoinsPlugin(), new ConsumablePlugin(), new PuzzlePlugin(fallbackCoins: 50), new MysteryBoxPlugin(),
        new SkinPlugin<BlockSkinBattlePassRewardConfiguration>(SkinType.Blocks, "Dravik.BattlePass.BlockSkin.Name", fallbackCoins: 300, "find"),
        new SkinPlugin<TrailSkinBattlePassRewardConfiguration>(SkinType.Trails, "Dravik.BattlePass.TrailSkin.Name", fallbackCoins: 150, "find trail"),
        new SkinPlugin<TapSkinBattlePassRewardConfiguration>(SkinType.Tap, "Dravik.BattlePass.TapSkin.Name", fallbackCoins: 150, "find tap"),
        new SkinPlugin<WinSkinBattlePassRewardConfiguration>(SkinType.WinEffect, "Dravik.BattlePass.WinSkin.Name", fallbackCoins: 150, "win"));

    public void Install()
    {
        var (data, service) = (new BattlePassPluginInstallerData(), BattlePassService.Instance);
        foreach (var plugin in plugins) plugin.Install(data);
        // A template has no effect of its own: each handler passes the inner reward back to the
        // service. Added after the plug-ins, these hold even if one of them registers the template
        // type.
        data.Grants.Add<TemplateBattlePassRewardConfiguration>((reward, request) => service.ClaimReward(reward.Template, request));
        data.Looks.Add<TemplateBattlePassRewardConfiguration>(reward => service.GetInitializeRewardData(reward.Template));
        data.Settled.Add<TemplateBattlePassRewardConfiguration>(reward => service.Settle(reward.Template)!);
        // Comes last, when all handlers are in.
        service.Inject(data);
    }
}

public sealed class BattlePassPluginInstallerData
{
    /// <summary>Each tells whether it has granted anything.</summary>
    public FuncDynamicVisitor<BattlePassRewardConfiguration, GrantBattlePassRewardRequest, bool> Grants { get; } = new();

    /// <summary>
    /// Name, count, quantity and picture for showing a reward, without granting it.
    /// </summary>
    public FuncDynamicVisitor<BattlePassRewardConfiguration, InitializeBattlePassRewardData> Looks { get; } = new();

    /// <summary>
    /// Maps a reward to the one it stands for at the moment; unless a plug-in overrides Settle,
    /// that is the reward itself.
    /// </summary>
    public FuncDynamicVisitor<BattlePassRewardConfiguration, BattlePassRewardConfiguration> Settled { get; } = new();
}

public interface IBattlePassPluginInstaller
{
    /// <summary>
    /// Adds handlers to data shared with the other plug-ins, so the order in the installer's list
    /// decides between two for one type.
    /// </summary>
    void Install(BattlePassPluginInstallerData installerData);
}

/// <summary>Grants and describes one kind of reward, and those that derive from it.</summary>
public abstract class BattlePassPlugin<T> : IBattlePassPluginInstaller where T : BattlePassRewardConfiguration
{
    protected static GameContext Game => Contexts.sharedInstance.game;

    public void Install(BattlePassPluginInstallerData installerData)
    {
        installerData.Looks.Add<T>(Describe);
        installerData.Settled.Add<T>(Settle);
        // Grant returns nothing, so a plug-in built on this class always reports that it has
        // granted. A kind that may refuse has to register its own handler.
        installerData.Grants.Add<T>((reward, request) =>
        {
            Grant(reward, request);
            return true;
        });
    }

    /// <summary>
    /// The request tells where the reward flies from and whether a popup may open; it may not when
    /// all rewards are claimed together.
    /// </summary>
    protected abstract void Grant(T reward, GrantBattlePassRewardRequest request);

    protected abstract InitializeBattlePassRewardData Describe(T reward);

    /// <summary>What it comes to at this moment. Views ask in every frame, so it must allocate nothing.</summary>
    protected virtual BattlePassRewardConfiguration Settle(T reward) => reward;

    /// <summary>
    /// One pooled popup, that of the mystery box, serves whichever kind of reward asks for it.
    /// </summary>
    protected static GameEntity OpenPopup() => Game.CreateGamePopup(MysteryBoxService.Popup, isPooled: true);
}
