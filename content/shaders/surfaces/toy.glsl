// Shiny plastic. The knob of its front stands before the body and fits the hole in the back of the next one.

const float knob = 0.1;

void surface(in Point at, inout Surface made)
{
    bool bothWays = at.mark > 1.5;
    at.extents.z -= bothWays ? knob : knob * 0.5;
    at.center.z -= bothWays ? 0.0 : knob * 0.5;
    vec3 p = at.position - at.center;
    made.roughness = 0.12;
    float hole = length(fract(p.xy + at.extents.xy) - 0.49);
    if (p.z < 0.01 - at.extents.z && !bothWays) made.color *= 1.0 - 0.42 * smoothstep(0.28, 0.265, hole) + 0.12 * smoothstep(0.27, 0.2, hole);
    // A thin light seam makes the edges crisp.
    made.emission += made.color * 0.16 * smoothstep(0.035, 0.0, abs(toEdge(at) - 0.045));
    paint(made, vec3(1.0), arrows(at));
}
