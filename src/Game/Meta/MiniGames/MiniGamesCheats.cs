/*
 * Offers settings of the mini-games as debug options, one class for each game. The properties keep
 * no state: they read and write the shared MiniGamesConfig directly, so other code that reads the
 * config meets the changed values. The class for higher-lower can also log sample throws.
 */
using Dravik.Meta.MiniGames.Dice;

namespace Dravik.Meta.MiniGames;

/// <summary>What they change counts from the next level or spin on.</summary>
public abstract class MiniGamesCheats
{
    /// <summary>
    /// Looked up at each access, so the options follow the config component if its value is
    /// replaced.
    /// </summary>
    protected static MiniGamesConfig Config => Contexts.sharedInstance.config.miniGames;
}

[Category("Mini-games")]
public sealed class MGWheelSpinCheats : MiniGamesCheats, IRovudezDebugOption
{
    public bool WheelSpinOnLevelEnd { get => Config.WheelSpinOnLevelEnd; set => Config.WheelSpinOnLevelEnd = value; }
    public bool WheelSpinFirstSpinFree { get => Config.WheelFirstSpinFree; set => Config.WheelFirstSpinFree = value; }
    /// <summary>
    /// The option's name differs from that of the field behind it, WheelReSpins; the slot machine's
    /// option does likewise.
    /// </summary>
    public int WheelMaxReSpins { get => Config.WheelReSpins; set => Config.WheelReSpins = value; }
}

[Category("Mini-games")]
public sealed class MGSlotMachineCheats : MiniGamesCheats, IRovudezDebugOption
{
    public bool SlotMachineOnLevelEnd { get => Config.SlotMachineOnLevelEnd; set => Config.SlotMachineOnLevelEnd = value; }
    public bool SlotMachineFirstSpinFree { get => Config.SlotMachineFirstSpinFree; set => Config.SlotMachineFirstSpinFree = value; }
    public int SlotMachineMaxReSpins { get => Config.SlotMachineReSpins; set => Config.SlotMachineReSpins = value; }
}

[Category("Mini-games")]
public sealed class MGHigherLowerCheats : MiniGamesCheats, IRovudezDebugOption
{
    public int ChallengeLevelStart { get => Config.HigherLowerChallengeLevelStart; set => Config.HigherLowerChallengeLevelStart = value; }
    public int ChallengeLevelInterval { get => Config.HigherLowerChallengeLevelInterval; set => Config.HigherLowerChallengeLevelInterval = value; }
    public int MinSuccessfulRolls { get => Config.HigherLowerMinSuccessfulRolls; set => Config.HigherLowerMinSuccessfulRolls = value; }
    public int MaxSuccessfulRolls { get => Config.HigherLowerMaxSuccessfulRolls; set => Config.HigherLowerMaxSuccessfulRolls = value; }

    /// <summary>
    /// Changes no setting. For each sum from 1 to 12 it logs one result drawn with that sum as the
    /// minimum and one with it as the maximum, so both ends of the range can be checked by eye.
    /// </summary>
    public void PrintForcedRandomTest()
    {
        for (var sum = 1; sum <= 12; sum++)
        {
            var (least, most) = (HigherLowerGame.GetRandomResultWithMinSum(sum), HigherLowerGame.GetRandomResultWithMaxSum(sum));
            Log.Info($"{sum} : resultWithMin [{string.Join(", ", least)}], result with max [{string.Join(", ", most)}]");
        }
    }
}
