// A night sky: stars of many sizes, and arrows of moonlight.

void surface(in Point at, inout Surface made)
{
    vec3 across = step(abs(at.normal), vec3(0.7)), p = (at.position - at.center) * 6.0;
    float size = hash(floor(p) * across + 11.0);
    float star = smoothstep(0.2 * size, 0.08 * size, length((fract(p) - 0.5) * across)) * step(0.45, size), arrow = arrows(at);
    vec3 light = vec3(1.0, 0.9, 0.6);
    made.roughness = 0.4;
    paint(made, light, max(arrow, star));
    made.emission += light * max(arrow, star) * 0.35;
}
