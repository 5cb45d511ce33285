// A block that leaves room for an emoji: a short arrow at the front of each side, and a dot large enough to stand on.
void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 p = isSide ? place.yz : place.xz;
    float away = min(stroke(p, vec2(0.0, 0.17), vec2(0.0, 0.36)), arrowHead(p - vec2(0.0, 0.375), 0.25)) - 0.047;
    if (isEnd) away = place.z > 0.0 ? length(place.xy) - 0.4 : 1.0;
    float mark = softly(away, at.position);
    made.roughness = 0.38;
    made.emission = made.color * 0.2 * (1.0 - mark);
    made.color = mix(made.color * 0.8, vec3(0.227, 0.212, 0.36), mark);
}
