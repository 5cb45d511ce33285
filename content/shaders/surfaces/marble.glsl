// Polished stone with pale clouds and thin golden veins.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    float drift = noise(p * 2.6 + 3.0) + 0.5 * noise(p * 6.0 + 7.0) + 0.2 * noise(p * 14.0);
    float grain = dot(p, vec3(3.1, 4.2, 2.3)) + drift * 4.0;
    float vein = smoothstep(0.13, 0.02, abs(sin(grain)));
    made.color = mix(made.color, vec3(1.0), 0.22 * smoothstep(-0.6, 1.0, sin(grain * 1.7 + 1.0)));
    made.color = mix(made.color, vec3(1.0, 0.82, 0.42), vein * 0.85);
    made.roughness = 0.1;
    paint(made, vec3(1.0), arrows(at));
}
