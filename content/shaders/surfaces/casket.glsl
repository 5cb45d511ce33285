// Painted planks, held by riveted bands of brass.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 p = isEnd ? place.xy : isSide ? place.yz : place.xz;
    float edge = toEdge(at);
    float seam = softly(abs(fract(p.x * 4.0 + 0.5) - 0.5) / 4.0 - 0.007, at.position);
    made.color *= (0.88 + 0.2 * hash(vec3(floor(p.x * 4.0))) + 0.04 * sin(p.x * 90.0 + sin(p.y * 7.0) * 2.0)) * (1.0 - 0.5 * seam);
    made.color *= 1.0 - 0.35 * smoothstep(0.15, 0.1, edge);

    float band = softly(edge - 0.105, at.position);
    float rivet = softly(length(vec2(edge - 0.065, (fract(p.x * 5.0 + 0.5) - 0.5) * (fract(p.y * 5.0 + 0.5) - 0.5) / 1.5)) - 0.02, at.position);
    made.color = mix(made.color, vec3(0.95, 0.6, 0.1) * (1.0 - 0.4 * rivet), band);
    made.metal = band;
    made.roughness = mix(0.6, 0.22, band);
    made.emission = made.color * 0.1 * band;
    paint(made, vec3(1.0, 0.95, 0.8), arrows(at));
}
