// Woven cloth, sewn together along the edges.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    vec3 thread = sin(p * 62.0);
    made.roughness = 1.0;
    made.color *= 0.95 + 0.075 * (thread.x + thread.y + thread.z);
    float edge = toEdge(at), away = toArrow(at);
    float stitch = smoothstep(0.024, 0.012, abs(edge - 0.1)) * smoothstep(-0.1, 0.25, sin((p.x + p.y + p.z) * 44.0));
    made.color *= 1.0 - 0.3 * smoothstep(0.04, 0.0, away) - 0.18 * smoothstep(0.04, 0.0, abs(edge - 0.1));
    made.color = mix(made.color, vec3(1.0, 0.96, 0.88), stitch * 0.85);
    paint(made, vec3(1.0, 0.97, 0.9), softly(away, at.position));
}
