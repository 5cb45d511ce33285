using System.ComponentModel.DataAnnotations;
using System.Text.Json.Serialization;
using Dravik.Levels.Kinds;
using Dravik.Meta.Modes.Management.Modules;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Modes.Management;

/// <summary>A way to play that is put together from modules, without code of its own.</summary>
public sealed class GameModeConfig
{
    /// <summary>The keys of what the mode stores begin with it.</summary>
    [MinLength(1), DeniedValues(LevelType.Normal)] public required string ModeId { get; init; }

    /// <summary>How its ads name it.</summary>
    public required string ModeTrackingID { get; init; }

    [Localized]
    public string ModeName { get; init; } = "";

    /// <summary>They begin and end in this order.</summary>
    public required GameModeModule[] Modules { get; init; }
}

/// <param name="ModuleName">A note for whoever edits the mode.</param>
public sealed record GameModeModule(IGameModeModuleConfig Config, string ModuleName = "");

[JsonPolymorphic(TypeDiscriminatorPropertyName = "Kind")]
[JsonDerivedType(typeof(LevelModuleConfig), "Level")]
[JsonDerivedType(typeof(ForceSkinModuleConfig), "Force Skin")]
[JsonDerivedType(typeof(ShowInterstitialOnExitConfig), "Show Interstitial on Mode Exit")]
[JsonDerivedType(typeof(EmptyModuleConfig), "Empty")]
public interface IGameModeModuleConfig
{
    void Init(Contexts contexts);

    /// <summary>However the mode has ended.</summary>
    void OnModeExit(Contexts contexts);
}

/// <summary>Ads report it by these names.</summary>
public enum GameModeEndType
{
    Complete = 0,
    Fail = 1,
    Quit = 2,

    /// <summary>Something else has taken its place; no module answers to that.</summary>
    ForceQuit = 3,
}
