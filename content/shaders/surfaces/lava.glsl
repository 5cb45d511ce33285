// A dark crust over a glow, which shows in its cracks and its arrows.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    vec3 glow = made.color;
    float away = toArrow(at), arrow = softly(away, at.position);
    float toCrack = abs(noise(p * 4.5 + 5.0) + 0.25 * noise(p * 11.0) - 0.62);
    float crack = smoothstep(0.05, 0.005, toCrack) * smoothstep(0.03, 0.1, away);
    made.color = vec3(0.2, 0.16, 0.18) * (0.75 + 0.5 * noise(p * 16.0)) + glow * 0.08;
    made.roughness = 0.85;
    made.emission = glow * (crack * 0.6 + 0.55 * smoothstep(0.07, 0.0, toEdge(at)) + 0.4 * smoothstep(0.06, 0.0, away)) + mix(glow, vec3(1.0, 0.95, 0.7), 0.6) * arrow;
}
