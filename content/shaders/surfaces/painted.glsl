// Dyed like an egg: a zigzag and a row of dots run around each face.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 p = isEnd ? place.xy : isSide ? place.yz : place.xz;
    float zigzag = softly(abs(abs(p.x) - 0.33 - 0.1 * abs(fract(p.y * 5.0) - 0.5)) - 0.022, at.position);
    float dots = softly(length(vec2(abs(p.x) - 0.23, (fract(p.y * 5.0 + 0.5) - 0.5) / 5.0)) - 0.028, at.position);
    float free = smoothstep(0.02, 0.05, toArrow(at));
    made.color = mix(mix(made.color, vec3(1.0, 0.98, 0.92), zigzag * free), vec3(1.0, 0.85, 0.25), dots * free);
    made.roughness = 0.45;
    paint(made, vec3(1.0), arrows(at));
}
