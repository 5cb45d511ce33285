// The usual block. Its mark says what its faces show: 0 nothing, 1 an arrow along +z, 2 arrows both ways, 3 on the x
// faces an arrow that goes around, 4 a key, 5 a keyhole, 6 a coin.

// Runs up the y axis.
float arrow(vec2 p, float reach)
{
    vec2 side = vec2(abs(p.x), p.y);
    return min(
        stroke(p, vec2(0.0, -reach), vec2(0.0, reach)),
        stroke(side, vec2(0.0, reach + 0.01), vec2(0.145, reach - 0.135)));
}

float arrowBothWays(vec2 p, float reach)
{
    vec2 side = abs(p);
    return min(
        stroke(p, vec2(0.0, -reach), vec2(0.0, reach)),
        stroke(side, vec2(0.0, reach + 0.01), vec2(0.12, reach - 0.11)));
}

float arrowAround(vec2 p)
{
    const float radius = 0.205;
    float turn = atan(p.x, p.y);
    turn = clamp(turn < 0.0 ? turn + 6.2832 : turn, 0.95, 5.35);
    float line = distance(p, radius * vec2(sin(turn), cos(turn)));
    vec2 end = vec2(sin(5.35), cos(5.35)), along = vec2(end.y, -end.x), tip = end * radius + along * 0.07;
    return min(line, min(
        stroke(p, tip, tip - along * 0.11 + end * 0.115),
        stroke(p, tip, tip - along * 0.11 - end * 0.115)));
}

float key(vec2 p)
{
    p = mat2(0.7071, -0.7071, 0.7071, 0.7071) * p;
    return min(
        abs(length(p - vec2(0.0, 0.14)) - 0.105),
        min(stroke(p, vec2(0.0, 0.035), vec2(0.0, -0.27)),
            min(stroke(p, vec2(0.0, -0.255), vec2(0.1, -0.255)), stroke(p, vec2(0.0, -0.14), vec2(0.08, -0.14)))));
}

float keyhole(vec2 p)
{
    return min(length(p - vec2(0.0, 0.07)) - 0.07, stroke(p, vec2(0.0, 0.05), vec2(0.0, -0.17)) - 0.01);
}

float coin(vec2 p)
{
    return min(abs(length(p) - 0.28), stroke(p, vec2(0.0, -0.09), vec2(0.0, 0.09)));
}

void surface(in Point at, inout Surface made)
{
    made.roughness = 0.38;
    if (at.mark < 0.5) return;

    // The face is the one that the point lies on, whatever way the round edge looks there.
    vec3 place = at.position - at.center;
    vec3 reach = abs(place) - at.extents;
    bool isEnd = reach.z > max(reach.x, reach.y), isSide = !isEnd && reach.x > reach.y;
    float away = 1.0;
    if (at.mark > 3.5)
    {
        // Pictures stand upright in the block's frame and aren't mirrored on any side.
        vec2 p = isEnd ? vec2(-place.x * sign(place.z), place.y) : isSide ? vec2(place.z * sign(place.x), place.y) : place.xz * vec2(sign(place.y), 1.0);
        away = (at.mark < 4.5 ? key(p) : at.mark < 5.5 ? keyhole(p) : coin(p)) - 0.042;
    }
    else if (at.mark > 2.5)
    {
        if (isSide) away = arrowAround(place.yz) - 0.04;
    }
    else
    {
        bool bothWays = at.mark > 1.5;
        // Longer blocks have longer arrows.
        float run = 0.2 + (at.extents.z - 0.48) * 0.5;
        vec2 p = isSide ? place.yz : place.xz;
        if (isEnd) away = place.z > 0.0 || bothWays ? length(place.xy) - 0.095 : 1.0;
        else away = (bothWays ? arrowBothWays(p, run + 0.035) : arrow(p, run)) - 0.047;
    }
    float soft = max(length(vec2(length(dFdx(place)), length(dFdy(place)))) * 0.6, 1e-4);
    float share = 1.0 - smoothstep(-soft, soft, away);
    // Marks shine a little by themselves: they have to be read on the dark side, too.
    vec3 paint = at.mark > 3.5 && at.mark < 5.5 ? vec3(1.0, 0.66, 0.1) : vec3(1.0);
    made.color = mix(made.color, paint * 0.6, share);
    made.emission += paint * share * 0.42;
}
