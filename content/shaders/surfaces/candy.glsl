// Boiled sugar with pale stripes that wind around it.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    float stripe = smoothstep(0.25, 0.4, sin((p.x + p.y + p.z) * 15.0)), away = toArrow(at);
    made.roughness = 0.2;
    made.color = mix(made.color, vec3(1.0, 0.97, 0.95), stripe * 0.3 * smoothstep(0.04, 0.06, away));
    paint(made, vec3(1.0), softly(away, at.position));
}
