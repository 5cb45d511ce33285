// Full of holes, but for the place of the arrow.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 p = (isEnd ? place.xy : isSide ? place.zy : place.xz) * 4.6;
    p.x += 0.5 * mod(floor(p.y), 2.0);
    float size = hash(vec3(floor(p), isEnd ? 3.0 : isSide ? 5.0 : 7.0));
    vec2 from = fract(p) - 0.5 - (vec2(fract(size * 7.0), fract(size * 13.0)) - 0.5) * 0.3;
    float away = toArrow(at);
    float hole = smoothstep(0.06, 0.0, length(from) - 0.1 - 0.24 * size) * smoothstep(0.02, 0.06, away);
    made.roughness = 1.0;
    made.color *= 1.0 - hole * (0.16 + 0.16 * size);
    paint(made, vec3(1.0), softly(away, at.position));
}
