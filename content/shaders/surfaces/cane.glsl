// Boiled sugar with white stripes that wind around the block.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    float stripe = softly((abs(fract((p.x + p.y + p.z) * 2.0) - 0.5) - 0.2) / 3.5, at.position);
    // The arrow lies on white, so that no stripe is taken for a part of it.
    stripe = max(stripe, smoothstep(0.06, 0.045, toArrow(at)));
    made.color = mix(made.color, vec3(1.0, 0.96, 0.92), stripe);
    made.roughness = 0.12;
    paint(made, vec3(0.01, 0.14, 0.06), arrows(at));
}
