/*
 * Creates the reward entities of every pass at the start of the game and destroys them with their
 * passes at its end. It has to run before BattlePassUserDataSystem, which gives stored states only
 * to rewards that exist by then.
 */
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Ui.Views;

namespace Dravik.Meta.BattlePass.Lifecycle;

/// <summary>Gives every pass its rewards. Nothing of a pass outlives the game that it belongs to.</summary>
public sealed class BattlePassInitializeSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    public void Initialize()
    {
        contexts.game.CreateGameCanvasView(BattlePassTokenScreenView.Asset);
        foreach (var pass in contexts.battlePass.GetAllBattlePasses())
        {
            pass.Config.BattlePassInstaller.Install();
            // Each level gives one reward for each track, so 30 levels make 60 entities. The index
            // counts from 0 and becomes part of the key under which the state is stored.
            foreach (var (index, level) in pass.Config.Levels.Index())
                foreach (var track in Enum.GetValues<BattlePassTrackType>())
                {
                    var reward = contexts.battlePass.CreateEntity();
                    reward.AddBattlePassId(pass.Config.Id);
                    reward.AddBattlePassRewardLevel(index);
                    reward.AddBattlePassType(track);
                    reward.AddBattlePassRewardData(level.On(track));
                }
        }
    }

    public void TearDown()
    {
        // The copy is needed because destroying an entity takes it out of the group that is being
        // walked.
        foreach (var entity in contexts.battlePass.GetGroup(BattlePassMatcher.BattlePassId).ToArray()) entity.Destroy();
    }
}
