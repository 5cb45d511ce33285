/*
 * Checks curve formulas, the attack-decay ease and jump tweens against values worked out by hand.
 * Only the jump test touches the scene, and Dispose clears the tweens and the world after each
 * case.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Xunit;

namespace Dravik.Engine.Tests.Tweening;

public sealed class ArcTests : IDisposable
{
    public void Dispose()
    {
        Tweens.Clear();
        World.Clear();
    }

    /// <summary>
    /// Points clamp t to 0..1. The quadratic tangent is 8 - 16t, so t = 2 gives -24, while the
    /// cubic one stays at its end value of 36.
    /// </summary>
    [Theory]
    [InlineData(-0.5f, 0, 0, 16, 12)]
    [InlineData(0.5f, 2, 3, 0, 6)]
    [InlineData(2, 0, 12, -24, 36)]
    public void Curves_end_at_their_points_and_only_the_quadratic_tangent_goes_on(float t, float point, float cubicPoint, float tangent, float cubicTangent)
    {
        Assert.Equal((point, cubicPoint), (Bezier.GetPoint(0, 4, 0, t), Bezier.GetPoint(0, 4, 0, 12, t)));
        Assert.Equal((tangent, cubicTangent), (Bezier.GetTangent(0, 4, 0, t), Bezier.GetTangent(0, 4, 0, 12, t)));
    }

    /// <summary>
    /// The values fit cubic ramps around a straight middle: with 0.25 each, the middle's slope is
    /// 1.5 and the attack covers 1.5 * 0.25 / 3 = 0.125.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 0.25f, 0.25f, 0.125f)]
    [InlineData(0.25f, 0.25f, 0.5f, 0.5f)]
    [InlineData(0.25f, 0.25f, 0.75f, 0.875f)]
    [InlineData(0.5f, 0.5f, 0.25f, 0.0625f)]
    [InlineData(0, 0.3f, 0, 0)]
    [InlineData(0.3f, 0, 1, 1)]
    public void Attack_and_decay_meet_the_even_middle(float attack, float decay, float time, float way) =>
        Assert.Equal(way, EaseFactory.EaseAttackDecay(attack, decay)(time), 1e-5f);

    [Fact]
    public void Attack_and_decay_must_fit_into_the_time() => Assert.Throws<ArgumentException>(() => EaseFactory.EaseAttackDecay(0.5f, 0.6f));

    /// <summary>
    /// Each of the two jumps covers 2 units in half the time, peaking at 0.25 and 0.75.
    /// </summary>
    [Theory]
    [InlineData(0.25f, 1, 3)]
    [InlineData(0.5f, 2, 0)]
    [InlineData(0.75f, 3, 3)]
    [InlineData(1, 4, 0)]
    public void Jumps_touch_the_ground_between_their_arcs(float time, float x, float y)
    {
        var transform = new SceneObject().Transform;
        transform.LocalJumpTo(new(4, 0, 0), height: 3, jumps: 2, duration: 1).GoTo(time);
        Assert.Equal(new(x, y, 0), transform.LocalPosition);
    }
}
