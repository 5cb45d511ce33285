// Shiny plastic. The studs of its front stand before the body and fit the holes in the back of the next one.

const float stud = 0.09;

void surface(in Point at, inout Surface made)
{
    bool bothWays = at.mark > 1.5;
    at.extents.z -= bothWays ? stud : stud * 0.5;
    at.center.z -= bothWays ? 0.0 : stud * 0.5;
    vec3 p = at.position - at.center;
    made.roughness = 0.12;
    vec2 hole = abs(fract(p.xy + at.extents.xy) - 0.5) - 0.22;
    float inHole = p.z < 0.01 - at.extents.z && !bothWays ? smoothstep(0.155, 0.14, length(hole)) : 0.0;
    made.color *= 1.0 - 0.45 * inHole;
    // A thin light seam makes the edges crisp.
    made.emission += made.color * 0.16 * smoothstep(0.035, 0.0, abs(toEdge(at) - 0.045));
    paint(made, vec3(1.0), arrows(at));
}
