// The usual block. Its mark says what its faces show: 0 nothing, 1 an arrow along +z, 2 arrows both ways.

// The arrow runs up the y axis; with a share of 1 it has a head at its other end, too.
float arrow(vec2 p, float both)
{
    float line = stroke(p, vec2(0.0, -0.2), vec2(0.0, 0.2));
    vec2 side = vec2(abs(p.x), both > 0.5 ? abs(p.y) : p.y);
    return min(line, stroke(side, vec2(0.0, 0.21), vec2(0.145, 0.065)));
}

void surface(in Point at, inout Surface made)
{
    made.roughness = 0.35;
    if (at.mark < 0.5) return;

    // The face is the one that the point lies on, whatever way the round edge looks there.
    vec3 place = at.position - at.center;
    vec3 reach = abs(place) - at.extents;
    float both = at.mark > 1.5 ? 1.0 : 0.0;
    float away;
    vec2 p;
    if (reach.z > max(reach.x, reach.y))
    {
        p = place.xy;
        away = place.z > 0.0 || both > 0.5 ? length(p) - 0.095 : 1.0;
    }
    else
    {
        p = reach.x > reach.y ? place.yz : place.xz;
        away = arrow(p, both) - 0.047;
    }
    float soft = max(length(vec2(length(dFdx(place)), length(dFdy(place)))) * 0.6, 1e-4);
    float share = 1.0 - smoothstep(-soft, soft, away);
    made.color = mix(made.color, vec3(1.0), share * 0.94);
    made.emission += share * 0.12;
}
