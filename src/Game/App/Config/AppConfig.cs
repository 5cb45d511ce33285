using System.ComponentModel.DataAnnotations;

namespace Dravik.App.Config;

/// <summary>How the app behaves, whatever game runs in it.</summary>
public sealed class AppConfig : IValidatableObject
{
    /// <summary>The size of the portrait screen in the units that views are authored in.</summary>
    public required Vector2 ReferenceResolution { get; init; }

    public required bool EnableInstagramButton { get; init; }

    /// <summary>Old keys of stored values and the new ones that the program reads, in the order of the versions.</summary>
    public required Dictionary<string, string> RenamedPreferences { get; init; }

    public IEnumerable<ValidationResult> Validate(ValidationContext context)
    {
        if (!(ReferenceResolution.X > 0 && ReferenceResolution.Y > 0))
            yield return new($"{nameof(ReferenceResolution)} has to be above 0.");
    }
}
