// The net of light that waves throw on what lies under them.

void surface(in Point at, inout Surface made)
{
    vec3 p = (at.position - at.center) * 4.0 + made.color * 9.0;
    float light = smoothstep(0.07, 0.0, abs(noise(p) - 0.5));
    made.roughness = 0.2;
    made.color = mix(made.color, vec3(0.75, 1.0, 0.98), light * 0.4 * smoothstep(0.02, 0.07, toArrow(at)));
    paint(made, vec3(1.0), arrows(at));
}
