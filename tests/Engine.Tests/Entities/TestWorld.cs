/*
 * The small world on which the entity tests run: Thing is an entity with a health value and a
 * hidden flag, and World its context, with the matchers the tests share.
 */
using Dravik.Engine.Entities;

namespace Dravik.Engine.Tests.Entities;

sealed class Health : IComponent
{
    public int Value;
}

sealed class Flag : IComponent;

sealed class Thing : Entity
{
    public const int HealthIndex = 0;
    public const int HiddenIndex = 1;

    public int Health
    {
        get => ((Health)GetComponent(HealthIndex)!).Value;
        // Puts in a new component instead of changing the old one, so that groups and collectors
        // hear of it.
        set => ReplaceComponent(HealthIndex, new Health { Value = value });
    }

    public bool IsHidden
    {
        get => HasComponent(HiddenIndex);
        set => SetFlag(HiddenIndex, new Flag(), value);
    }
}

/// <summary>
/// The names stand in the order of HealthIndex and HiddenIndex.
/// </summary>
sealed class World() : Context<Thing>("Test", ["Health", "Hidden"])
{
    public static readonly Matcher<Thing> WithHealth = Matcher<Thing>.Empty.AllOf(Thing.HealthIndex);
    public static readonly Matcher<Thing> Visible = WithHealth.NoneOf(Thing.HiddenIndex);

    public Thing Create(int health)
    {
        var thing = CreateEntity();
        thing.Health = health;
        return thing;
    }
}
