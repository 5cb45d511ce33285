// A wall of small bricks, with whitewashed arrows.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 wall = (isEnd ? place.xy : isSide ? place.zy : place.xz) * vec2(2.05, 4.1);
    wall.x += mod(floor(wall.y), 2.0) * 0.5;
    vec2 joint = (0.5 - abs(fract(wall) - 0.5)) * vec2(0.49, 0.245);
    float stone = smoothstep(0.01, 0.026, min(joint.x, joint.y));
    float tone = hash(vec3(floor(wall), isEnd ? 3.0 : isSide ? 5.0 : 7.0));
    made.roughness = 1.0;
    made.color = mix(mix(made.color, vec3(0.95, 0.9, 0.84), 0.62), made.color * (0.84 + 0.28 * tone), stone);
    paint(made, vec3(1.0), arrows(at));
}
