// A cut stone: a flat table, and facets around it that each catch the light their own way.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    float edge = toEdge(at);
    vec3 inside = at.extents - abs(p);
    float between = inside.x + inside.y + inside.z - edge - min(inside.x, min(inside.y, inside.z));
    vec3 nearest = sign(p) * step(inside, vec3(edge + 0.0001));
    float facet = hash(nearest * 3.1 + step(between, 0.42 - edge) * sign(p) * 1.7);
    float table = softly(0.17 - edge, at.position);
    float sky = reflect(normalize(at.world - eye), normalize(worldNormal)).y;
    float fire = 0.5 + 0.5 * sin(sky * 4.0 + facet * 6.3);
    made.color *= mix(0.55 + 0.75 * fire, 0.9 + 0.25 * dot(p, vec3(0.5)), table);
    made.color += 0.3 * softly(abs(edge - 0.17) - 0.005, at.position);
    made.roughness = 0.1;
    made.emission = made.color * (0.12 + 0.3 * (1.0 - table) * smoothstep(0.7, 1.0, fire));
    paint(made, vec3(1.0), arrows(at));
}
