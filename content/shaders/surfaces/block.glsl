// The usual block. Its mark says what its faces show: 0 nothing, 1 an arrow along +z, 2 arrows both ways, 3 an arrow
// along +z and on the x faces one that goes around, the way the block turns when it is touched there.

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

void surface(in Point at, inout Surface made)
{
    made.roughness = 0.38;
    if (at.mark < 0.5) return;

    // The face is the one that the point lies on, whatever way the round edge looks there.
    vec3 place = at.position - at.center;
    vec3 reach = abs(place) - at.extents;
    bool bothWays = at.mark > 1.5 && at.mark < 2.5;
    float away;
    if (reach.z > max(reach.x, reach.y))
    {
        away = place.z > 0.0 || bothWays ? length(place.xy) - 0.095 : 1.0;
    }
    else
    {
        bool isSide = reach.x > reach.y;
        vec2 p = isSide ? place.yz : place.xz;
        // Longer blocks have longer arrows.
        float run = 0.2 + (at.extents.z - 0.48) * 0.5;
        if (bothWays) away = arrowBothWays(p, run + 0.035);
        else if (isSide && at.mark > 2.5) away = arrowAround(p);
        else away = arrow(p, run);
        away -= 0.047;
    }
    float soft = max(length(vec2(length(dFdx(place)), length(dFdy(place)))) * 0.6, 1e-4);
    float share = 1.0 - smoothstep(-soft, soft, away);
    // Marks shine a little by themselves: they have to be read on the dark side, too.
    made.color = mix(made.color, vec3(0.6), share);
    made.emission += share * 0.42;
}
