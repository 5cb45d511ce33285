namespace Dravik.Meta.Currency;

/// <summary>A kind of particle that flies across the interface, and its picture.</summary>
public sealed record FlyingParticleType(string Name, string Picture)
{
    public static readonly FlyingParticleType Currency = new("Currency", "Coin");
}
