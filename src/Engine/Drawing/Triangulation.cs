/*
 * Turns each outer line and the holes inside it into triangles. Of sorts the lines by the sign of
 * their area, Bridge splices each hole into a copy of the outer line, and Ears then clips that
 * single ring corner by corner. The order of the holes matters, since each bridge may end on a
 * hole that was spliced in before. Side decides direction for both the ear test and the crossing
 * test.
 */
namespace Dravik.Engine.Drawing;

/// <summary>Cuts flat shapes with holes into triangles, ear by ear.</summary>
static class Triangulation
{
    /// <summary>Outer lines run clockwise, holes against the clock. The triangles run clockwise.</summary>
    public static IEnumerable<(Vector2 A, Vector2 B, Vector2 C)> Of(List<Vector2[]> lines)
    {
        var holes = lines.Where(line => Extrusion.Area(line) > 0).OrderByDescending(line => line.Max(point => point.X)).ToList();
        foreach (var outer in lines.Where(line => Extrusion.Area(line) <= 0))
        {
            var ring = outer.ToList();
            foreach (var hole in holes)
                if (Polygons.Contains(outer, hole[0])) Bridge(ring, hole);
            foreach (var triangle in Ears(ring)) yield return triangle;
        }
    }

    /// <summary>Cuts from the hole's right end to the nearest point of the ring that it sees.</summary>
    static void Bridge(List<Vector2> ring, Vector2[] hole)
    {
        var start = Array.IndexOf(hole, hole.MaxBy(point => point.X));
        var from = hole[start];
        var best = Enumerable.Range(0, ring.Count)
            .OrderBy(i => Vector2.DistanceSquared(ring[i], from))
            .FirstOrDefault(i => Sees(from, ring[i]), 0);
        List<Vector2> detour = [];
        // The start point is added twice and the ring point once more, so the cut is walked there
        // and back: a hole of 4 points adds 6 to the ring.
        for (var i = 0; i <= hole.Length; i++) detour.Add(hole[(start + i) % hole.Length]);
        detour.Add(ring[best]);
        ring.InsertRange(best + 1, detour);

        bool Sees(Vector2 a, Vector2 b)
        {
            for (var i = 0; i < ring.Count; i++)
                if (Crosses(a, b, ring[i], ring[(i + 1) % ring.Count])) return false;
            for (var i = 0; i < hole.Length; i++)
                if (Crosses(a, b, hole[i], hole[(i + 1) % hole.Length])) return false;
            return true;
        }
    }

    static IEnumerable<(Vector2, Vector2, Vector2)> Ears(List<Vector2> ring)
    {
        while (ring.Count > 3)
        {
            // With no ear found, corner 0 is cut, so each pass still removes a point and the loop
            // ends. A ring of n points, 3 or more, gives n - 2 triangles.
            var ear = Enumerable.Range(0, ring.Count).FirstOrDefault(IsEar, 0);
            var (a, b, c) = Corner(ear);
            yield return (a, b, c);
            ring.RemoveAt(ear);
        }
        if (ring.Count == 3) yield return (ring[0], ring[1], ring[2]);

        (Vector2 A, Vector2 B, Vector2 C) Corner(int i) =>
            (ring[(i + ring.Count - 1) % ring.Count], ring[i], ring[(i + 1) % ring.Count]);

        bool IsEar(int i)
        {
            var (a, b, c) = Corner(i);
            if (Side(a, b, c) >= 0) return false;
            // Points are compared by value because bridges put the same place into the ring twice;
            // such a twin lies on the corner and would otherwise block the ear.
            foreach (var point in ring)
                if (point != a && point != b && point != c
                    && Side(a, b, point) <= 0 && Side(b, c, point) <= 0 && Side(c, a, point) <= 0) return false;
            return true;
        }
    }

    /// <summary>
    /// Twice the signed area of the triangle: for a (0, 0) and b (1, 0), the point (0, -1) gives
    /// -1, and a point on the line gives 0.
    /// </summary>
    static float Side(Vector2 a, Vector2 b, Vector2 point) =>
        (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);

    /// <summary>
    /// Lines that share an end or merely touch do not count, as a product of 0 is not below 0.
    /// </summary>
    static bool Crosses(Vector2 a, Vector2 b, Vector2 c, Vector2 d) =>
        a != c && a != d && b != c && b != d
        && Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;
}
