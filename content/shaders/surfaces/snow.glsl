// Ice, with snow on all that looks up.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    float up = normalize(worldNormal).y + 0.1 * sin(p.x * 13.0 + p.z * 9.0) * sin(p.y * 11.0 + p.z * 7.0);
    float snow = smoothstep(0.2, 0.42, up), ice = 1.0 - snow, arrow = arrows(at);
    float crack = smoothstep(0.02, 0.0, abs(dot(p, vec3(0.9, 0.55, -0.7)) + 0.05 * sin(p.y * 14.0 + p.x * 9.0) - 0.16));
    made.emission += ice * (made.color * 0.25 * smoothstep(0.14, 0.0, toEdge(at)) + crack * 0.12 + arrow * 0.35);
    vec3 ink = mix(vec3(1.0), made.color * made.color * 0.8, snow);
    made.color = mix(mix(made.color, vec3(0.97, 0.985, 1.0), snow), ink, arrow);
    made.roughness = mix(0.08, 1.0, snow);
}
