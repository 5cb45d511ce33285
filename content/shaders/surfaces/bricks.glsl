// A wall of small bricks, with whitewashed arrows.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    vec2 wall = (isEnd ? place.xy : isSide ? place.zy : place.xz) * vec2(1.54, 3.08);
    wall.x += mod(floor(wall.y), 2.0) * 0.5;
    vec2 joint = (0.5 - abs(fract(wall) - 0.5)) * vec2(0.65, 0.325);
    float stone = smoothstep(0.008, 0.026, min(joint.x, joint.y));
    float tone = hash(vec3(floor(wall), isEnd ? 3.0 : isSide ? 5.0 : 7.0));
    made.roughness = 1.0;
    made.color = made.color * mix(0.62, 0.86 + 0.26 * tone, stone);
    paint(made, vec3(1.0), arrows(at));
}
