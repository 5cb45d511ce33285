// A night sky: small stars, and arrows that shine like the moon.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 p = (isEnd ? place.xy : isSide ? place.yz : place.xz) * 4.0;
    vec2 chance = fract(sin(vec2(dot(floor(p), vec2(127.1, 311.7)), dot(floor(p), vec2(269.5, 183.3))) + 1.0) * 437.585);
    vec2 q = abs(fract(p) - 0.3 - 0.4 * chance);
    float star = smoothstep(0.52, 0.44, (sqrt(q.x) + sqrt(q.y)) / (0.55 + 0.5 * chance.x)) * smoothstep(0.02, 0.06, toArrow(at));
    float arrow = arrows(at);
    vec3 moon = vec3(1.0, 0.93, 0.7);
    made.emission += moon * (star * 0.8 + arrow * 0.5) + made.color * 0.45 * smoothstep(0.08, 0.0, toEdge(at));
    made.color = mix(made.color, moon, max(star, arrow));
    made.roughness = 0.3;
}
