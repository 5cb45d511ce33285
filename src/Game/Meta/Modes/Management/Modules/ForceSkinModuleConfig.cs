/*
 * Forces the configured skins a short while after the mode begins and lifts them when it exits.
 * Init publishes the config and starts the timer; OnModeExit undoes both.
 */
using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Tweening;
using Dravik.Meta.Skins;

namespace Dravik.Meta.Modes.Management.Modules;

public sealed record GameModeSkinData(string SkinType, string SkinId);

/// <summary>Puts skins on for as long as the mode runs.</summary>
public sealed class ForceSkinModuleConfig : IGameModeModuleConfig
{
    /// <summary>
    /// The pending skin change, null until Init has run.
    /// </summary>
    Tween? change;

    /// <summary>Real seconds from the start.</summary>
    [Range(0, 10.0)] public float SkinChangeDelay { get; init; } = 0.13f;

    public required GameModeSkinData[] SkinsToForce { get; init; }

    public void Init(Contexts contexts)
    {
        contexts.gameMode.ReplaceForceSkinConfig(this);
        change = Tweens.After(SkinChangeDelay, () => Array.ForEach(SkinsToForce, skin => ForcedSkins.Force(skin.SkinType, skin.SkinId))).Unscaled();
    }

    public void OnModeExit(Contexts contexts)
    {
        // Comes first, so that a mode that exits within the delay doesn't get its skins forced
        // after they were lifted.
        change?.Kill();
        contexts.gameMode.forceSkinConfigEntity?.Destroy();
        ForcedSkins.Lift();
    }
}
