// Drawn with a pen: thick outlines, and hatching on what lies in the shade.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    float shade = 0.5 - 0.5 * dot(normalize(worldNormal), toLight);
    float hatching = sin((p.x + p.y - p.z) * 42.0) * 0.5 + 0.5;
    float line = max(arrows(at), softly(toEdge(at) - 0.042, at.position));
    line = max(line, 0.3 * smoothstep(0.2, 0.0, hatching - (shade - 0.35) * 1.3));
    made.roughness = 1.0;
    made.emission = made.color * 0.3 * (1.0 - line);
    made.color = mix(made.color * 0.75, vec3(0.1, 0.09, 0.16), line);
}
