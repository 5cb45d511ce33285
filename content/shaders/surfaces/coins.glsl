// A coin with a milled rim set into each face; the arrow is its stamp.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 p = isEnd ? place.xy : isSide ? place.yz : place.xz;
    vec2 reach = isEnd ? at.extents.xy : isSide ? at.extents.yz : at.extents.xz;
    // On a long face the coin is drawn out.
    float toRim = length(max(abs(p) - max(reach - 0.5, 0.0), 0.0)) - 0.41;
    float coin = softly(toRim, at.position), rim = coin * (1.0 - softly(toRim + 0.06, at.position));
    vec3 gold = vec3(1.0, 0.62, 0.07) * (0.92 + 0.3 * dot(p, vec2(0.4, 0.5)));
    gold = mix(gold, vec3(1.0, 0.8, 0.3) * (0.9 + 0.1 * sin(atan(p.y, p.x) * 36.0)), rim);
    made.color = mix(made.color * (1.0 - 0.35 * smoothstep(0.04, 0.0, toRim)), gold, coin);
    made.metal = coin;
    made.roughness = mix(0.7, 0.2, coin);
    made.color = mix(made.color, vec3(0.22, 0.08, 0.01), arrows(at));
    made.emission = made.color * 0.14 * coin;
}
