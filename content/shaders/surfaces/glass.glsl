// Coloured glass: deep in the middle, bright where the light gathers at the edges, with a window's reflection.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    float edge = toEdge(at);
    float rim = smoothstep(0.2, 0.0, edge);
    made.roughness = 0.04;
    vec3 deep = made.color * made.color;
    made.color = mix(deep * 0.85, made.color, rim);
    float slant = dot(p, vec3(0.75, 1.0, 0.6));
    float reflected = smoothstep(0.02, 0.0, abs(slant - 0.42) - 0.09) + smoothstep(0.015, 0.0, abs(slant - 0.24) - 0.025);
    made.emission += mix(deep, vec3(1.0), 0.25) * rim * rim * 0.4 + vec3(0.13) * reflected * smoothstep(0.02, 0.07, edge);
    paint(made, vec3(1.0), arrows(at));
}
