namespace Dravik.Meta.Currency;

/// <summary>A kind of particle that flies across the interface; its picture bears its name.</summary>
public sealed record FlyingParticleType(string Name)
{
    public static readonly FlyingParticleType Currency = new("Currency");
    public static readonly FlyingParticleType Experience = new("Experience");

    public override string ToString() => Name;
}
