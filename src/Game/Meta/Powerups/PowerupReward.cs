/*
 * A reward that pays out power-ups of one kind: it shows their picture and amount, and hands them
 * to PowerupService when granted.
 */
using Dravik.Engine.Drawing;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Powerups;

public sealed record PowerupReward(PowerupType Type, int Amount) : Reward
{
    public override Picture Icon => Picture.Find($"{Type}")!;

    /// <summary>
    /// As many particles as power-ups, of the kind's own particle type.
    /// </summary>
    public override (FlyingParticleType, int)? Flight => (ParticleOf(Type), Amount);

    /// <summary>What flies to the button of a kind.</summary>
    public static FlyingParticleType ParticleOf(PowerupType type) => new($"{type}") { Picture = Picture.Find($"{type}") };

    public override string Describe(Localization texts) => Plus(Amount);

    public override Reward Times(int factor) => this with { Amount = Amount * factor };

    /// <summary>
    /// Goes through Grant, which adds to the stock and also reports the source's location. The
    /// bonus isn't used here.
    /// </summary>
    protected internal override void Grant(RewardSource source, RewardBonus? bonus) => PowerupService.Grant(Type, Amount, source.Location);
}
