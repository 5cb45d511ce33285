// Tubes of light on a dark body.

void surface(in Point at, inout Surface made)
{
    vec3 light = made.color;
    float edge = toEdge(at) - 0.055, away = toArrow(at);
    made.color = light * 0.1 + vec3(0.045, 0.04, 0.1);
    made.roughness = 0.3;
    float tube = smoothstep(0.03, 0.012, abs(edge));
    float halo = 0.2 / (1.0 + edge * edge * 350.0) + 0.28 / (1.0 + max(away, 0.0) * max(away, 0.0) * 260.0);
    made.emission = light * (halo + tube * 0.75) + mix(light, vec3(1.0), 0.6) * softly(away, at.position);
}
