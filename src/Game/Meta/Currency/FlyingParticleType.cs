using Dravik.Engine.Drawing;

namespace Dravik.Meta.Currency;

/// <summary>A kind of particle that flies across the interface. Kinds of one name are the same, whatever they look like.</summary>
public sealed record FlyingParticleType(string Name)
{
    const float UsualSize = 84;

    /// <summary>Without one it is the picture "FlyingParticle" + name, at its own size.</summary>
    public Picture? Picture { get; init; }

    /// <summary>Of the given picture.</summary>
    public float Size { get; init; } = UsualSize;

    public (Picture? Sprite, Vector2 Size) GetLook() =>
        Picture == null && Picture.Find("FlyingParticle" + Name) is { } own ? (own, own.Size) : (Picture, new(Size));

    public bool Equals(FlyingParticleType? other) => other?.Name == Name;
    public override int GetHashCode() => Name.GetHashCode();
    public override string ToString() => Name;
}

public static class FlyingParticleTypeCollection
{
    public static FlyingParticleType Currency => new("Currency") { Picture = Picture.Find("Coin") };
    public static FlyingParticleType Experience => new("Experience") { Picture = Picture.Find("GoldStar") };
}
