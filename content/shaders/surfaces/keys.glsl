// Enamel with a pattern of small keys and a thin golden border.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 p = isEnd ? place.xy : isSide ? place.yz : place.xz;
    float edge = toEdge(at);
    float pattern = softly((key((fract(p * 2.0) - 0.5) * 1.15) - 0.04) / 2.3, at.position) * smoothstep(0.02, 0.06, toArrow(at));
    float gilt = max(pattern * step(0.08, edge), softly(abs(edge - 0.05) - 0.014, at.position));
    made.color = mix(made.color, vec3(1.0, 0.66, 0.12), gilt);
    made.metal = gilt;
    made.roughness = 0.22;
    paint(made, vec3(1.0), arrows(at));
}
