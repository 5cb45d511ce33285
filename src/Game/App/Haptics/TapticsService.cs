/*
 * Offers impacts behind an interface, with one implementation that creates a feedback entity and
 * one that does nothing.
 */
namespace Dravik.App.Haptics;

public enum TapticImpactStrength { Light, Medium, Heavy }

public interface ITapticsService
{
    void Impact(TapticImpactStrength strength);
}

/// <summary>Asks like any feature does, so the player's switch holds.</summary>
public sealed class TapticsService : ITapticsService
{
    public static readonly TapticsService Instance = new();

    /// <summary>
    /// An undefined strength becomes None: the entity is still created, but adds no vibration.
    /// </summary>
    public void Impact(TapticImpactStrength strength) => Contexts.sharedInstance.app.CreateTapticFeedbackEntity(strength switch
    {
        TapticImpactStrength.Light => ImpactFeedback.Light,
        TapticImpactStrength.Medium => ImpactFeedback.Medium,
        TapticImpactStrength.Heavy => ImpactFeedback.Heavy,
        _ => ImpactFeedback.None,
    });
}

/// <summary>
/// Lets a caller that needs an ITapticsService run without any feedback.
/// </summary>
public sealed class NopTapticsService : ITapticsService
{
    public static readonly NopTapticsService Instance = new();

    public void Impact(TapticImpactStrength strength) { }
}
