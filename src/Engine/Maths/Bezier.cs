/*
 * Computes points and tangents of Bezier curves, with all the arithmetic done on Vector3. The
 * Vector2 and float forms lift their values into Vector3, call the matching form and take their
 * part of the result back out.
 */
namespace Dravik.Engine.Maths;

/// <summary>Quadratic and cubic curves. They end at 0 and 1; only the quadratic tangent goes on beyond.</summary>
public static class Bezier
{
    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, float t)
    {
        (t, var u) = Shares(t);
        // The weights add up to 1. For heights 0, 1, 0 at t = 0.5 the middle one counts 2 * 0.5 *
        // 0.5, so the result is 0.5.
        return u * u * p0 + 2 * u * t * p1 + t * t * p2;
    }

    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        (t, var u) = Shares(t);
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    /// <summary>
    /// Here t isn't clamped: at 1.5 the two differences are weighted -1 and 3.
    /// </summary>
    public static Vector3 GetTangent(Vector3 p0, Vector3 p1, Vector3 p2, float t) => 2 * (1 - t) * (p1 - p0) + 2 * t * (p2 - p1);

    /// <summary>
    /// The derivative of a cubic is three times the quadratic through the differences of its
    /// points. GetPoint clamps t, so beyond the ends the tangent stays that of the end.
    /// </summary>
    public static Vector3 GetTangent(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) => 3 * GetPoint(p1 - p0, p2 - p1, p3 - p2, t);

    public static Vector2 GetPoint(Vector2 p0, Vector2 p1, Vector2 p2, float t) => GetPoint(Lift(p0), Lift(p1), Lift(p2), t).AsVector2();

    public static Vector2 GetPoint(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t) => GetPoint(Lift(p0), Lift(p1), Lift(p2), Lift(p3), t).AsVector2();

    public static Vector2 GetTangent(Vector2 p0, Vector2 p1, Vector2 p2, float t) => GetTangent(Lift(p0), Lift(p1), Lift(p2), t).AsVector2();

    public static Vector2 GetTangent(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t) =>
        GetTangent(Lift(p0), Lift(p1), Lift(p2), Lift(p3), t).AsVector2();

    public static float GetPoint(float p0, float p1, float p2, float t) => GetPoint(Lift(p0), Lift(p1), Lift(p2), t).X;

    public static float GetPoint(float p0, float p1, float p2, float p3, float t) => GetPoint(Lift(p0), Lift(p1), Lift(p2), Lift(p3), t).X;

    public static float GetTangent(float p0, float p1, float p2, float t) => GetTangent(Lift(p0), Lift(p1), Lift(p2), t).X;

    public static float GetTangent(float p0, float p1, float p2, float p3, float t) => GetTangent(Lift(p0), Lift(p1), Lift(p2), Lift(p3), t).X;

    /// <summary>
    /// A t of 1.5 gives (1, 0), the last point itself.
    /// </summary>
    static (float Done, float Left) Shares(float t) => (Math.Clamp(t, 0, 1), 1 - Math.Clamp(t, 0, 1));

    static Vector3 Lift(Vector2 point) => new(point, 0);

    static Vector3 Lift(float value) => new(value);
}
