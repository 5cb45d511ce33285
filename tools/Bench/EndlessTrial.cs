/*
 * Finds the slowest logic around the moment when an endless layer gives way to the next. After the
 * mode has started, each of the eight rounds clears the outermost layer through Shift, and the one
 * costliest frame of them all is told against the budget of a frame.
 */
using Dravik.Meta.Modes;

namespace Dravik.Tools.Bench;

/// <summary>Clears one layer of the endless mode after the other, also those that bring coins and objects.</summary>
sealed class EndlessTrial() : Trial("endless", runs: 3)
{
    const int Layers = 8;

    static GameContext Game => Sitting.Contexts.game;

    public override void Measure(string subject) => Sitting.Play(sitting =>
    {
        sitting.Settle();
        EndlessService.StartEndlessMode();
        sitting.Until(() => Game.isChallengeEndless, "the endless mode");
        Enumerable.Range(0, Layers).SelectMany(_ => Shift(sitting)).MaxBy(cost => cost.Time)
            .ToFigure("longest logic when an endless layer shifts", "shift_longest_ms", Sitting.FrameBudget).Tell();
    });

    /// <summary>
    /// Sends off all outer blocks but one in unmeasured frames, twenty at a time. Only the frame
    /// that takes the last block and the 15 after it count, since the shift follows from that one.
    /// Without a newly cleared layer the costs would mean nothing, so it throws.
    /// </summary>
    static List<Cost> Shift(Sitting sitting)
    {
        sitting.Settle();
        var cleared = Game.endlessClearedLayers.Value;
        var outer = Game.GetGroup(EndlessService.LayeredBlocksMatcher).Where(block => block.endlessLayer.Value == 0).ToList();
        foreach (var some in outer.Skip(1).Chunk(20)) sitting.Frame(() => Array.ForEach(some, LargeLevel.SendOff));
        List<Cost> costs = [sitting.Frame(() => LargeLevel.SendOff(outer[0])).Logic, .. sitting.Frames(15)];
        return Game.endlessClearedLayers.Value > cleared ? costs : throw new InvalidOperationException("No layer has shifted.");
    }
}
