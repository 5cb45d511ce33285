// Satin with a large pale heart on each face; the arrow stands in it.

float toHeart(vec2 p)
{
    p.x = abs(p.x);
    if (p.x + p.y > 1.0) return length(p - vec2(0.25, 0.75)) - 0.3536;
    return min(length(p - vec2(0.0, 1.0)), length(p - 0.5 * max(p.x + p.y, 0.0))) * sign(p.x - p.y);
}

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 p = isEnd ? place.xy : isSide ? place.yz : place.xz;
    vec3 ink = made.color * made.color * 0.7;
    made.color = mix(made.color, vec3(1.0, 0.9, 0.93), softly(toHeart(p / 0.7 + vec2(0.0, 0.58)) * 0.7 - 0.015, at.position));
    made.roughness = 0.35;
    paint(made, ink, arrows(at));
}
