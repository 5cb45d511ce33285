/*
 * Changes the block sounds while the game runs, through debug options or the keyboard. Both ways
 * load a numbered set with InitializeBlockSfxSystem or remove the loaded one from the shared
 * configuration, and without a set the sound systems play nothing.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Tweening;

namespace Dravik.Puzzle.BlockSounds;

public sealed class BlockSfxCheats : IRovudezDebugOption
{
    static Contexts Contexts => Contexts.sharedInstance;

    public string CurrentSfx => Contexts.config.hasDravikSfxConfig ? Contexts.config.dravikSfx.Name : "none";

    public void SetBlockSfx1() => InitializeBlockSfxSystem.TrySetSfxConfig(Contexts, 1, out _);

    public void SetBlockSfx2() => InitializeBlockSfxSystem.TrySetSfxConfig(Contexts, 2, out _);

    public void SetBlockSfx3() => InitializeBlockSfxSystem.TrySetSfxConfig(Contexts, 3, out _);

    public void RemoveBlockSfx()
    {
        if (Contexts.config.hasDravikSfxConfig) Contexts.config.RemoveDravikSfxConfig();
    }
}

/// <summary>Shift with 1, 2 or 3 silences the blocks; silent ones get the sounds of that number, which are played once.</summary>
public sealed class BlockSfxDebugSystem(Contexts contexts) : IExecuteSystem
{
    const float PreviewSpacing = 0.25f;

    public void Execute()
    {
        if (!Keyboard.IsHeld(Key.Shift)) return;
        // Adding the number to Digit0 relies on the digit keys having consecutive values.
        for (var number = 1; number <= 3; number++)
            if (Keyboard.WentDown(Key.Digit0 + number)) Toggle(number);
    }

    void Toggle(int number)
    {
        // Whichever set is loaded, any of the three digits removes it first, so going from 1 to 2
        // takes two presses.
        if (contexts.config.hasDravikSfxConfig)
        {
            contexts.config.RemoveDravikSfxConfig();
            Log.Info("sfx disabled");
        }
        else if (InitializeBlockSfxSystem.TrySetSfxConfig(contexts, number, out var sounds))
        {
            // Clips start a quarter of a second apart, moved before bump: with two of each, the
            // last starts after 0.75 seconds.
            var preview = Tweens.Sequence().Unscaled();
            foreach (var sound in new[] { sounds.MovedSfx, sounds.BumpSfx })
                foreach (var clip in sound.Clips)
                    preview.AppendCallback(() => sound.Play(contexts.audio, clip)).AppendInterval(PreviewSpacing);
            Log.Info($"sfx {number} set");
        }
    }
}
