// What the faces of a block say. Every surface can ask for it, and paints it its own way:
// arrows(at) for the marks 1 (an arrow along +z) and 2 (arrows both ways), and a dot on the face that an arrow points to
// (toArrow(at) is how far away they are, for outlines and halos);
// signs(at) for 3 (an arrow around the x axis), 4 (a key), 5 (a keyhole) and 6 (a coin).
// Both give the share of the mark in a pixel. They are apart because the software renderer runs every branch.

// The face is the one that the point lies on, whatever way the round edge looks there.
void faceOf(Point at, out vec3 place, out bool isEnd, out bool isSide)
{
    place = at.position - at.center;
    vec3 reach = abs(place) - at.extents;
    isEnd = reach.z > max(reach.x, reach.y);
    isSide = !isEnd && reach.x > reach.y;
}

// How far it is from a point of a face to the next edge.
float toEdge(Point at)
{
    vec3 inside = at.extents - abs(at.position - at.center);
    return max(min(inside.x, inside.y), min(max(inside.x, inside.y), inside.z));
}

// One pixel wide, and measured by the place: the distance itself jumps from face to face.
float softly(float away, vec3 place)
{
    vec3 across = dFdx(place), down = dFdy(place);
    float soft = sqrt(dot(across, across) + dot(down, down)) * 0.6 + 1e-4;
    return 1.0 - smoothstep(-soft, soft, away);
}

// A tip that points up the y axis with two sides at 45 degrees.
float arrowHead(vec2 fromTip, float size)
{
    vec2 turned = vec2(abs(fromTip.x) - fromTip.y, abs(fromTip.x) + fromTip.y) * 0.7071;
    return length(vec2(turned.x - clamp(turned.x, 0.0, size), turned.y));
}

float toArrow(Point at)
{
    vec3 place;
    bool isEnd, isSide, bothWays = at.mark > 1.5;
    faceOf(at, place, isEnd, isSide);
    vec2 p = isSide ? place.yz : place.xz;
    // Longer blocks have longer arrows.
    float reach = 0.2 + (at.extents.z - 0.48) * 0.5 + (bothWays ? 0.03 : 0.0);
    float line = length(vec2(p.x, max(abs(p.y) - reach, 0.0)));
    float head = arrowHead(vec2(p.x, (bothWays ? abs(p.y) : p.y) - reach - 0.01), bothWays ? 0.17 : 0.2);
    float away = min(line, head) - 0.047;
    if (isEnd) away = place.z > 0.0 || bothWays ? length(place.xy) - 0.095 : 1.0;
    return at.mark < 0.5 || at.mark > 2.5 ? 1.0 : away;
}

float arrows(Point at)
{
    return softly(toArrow(at), at.position);
}

float arrowAround(vec2 p)
{
    const vec2 tip = vec2(-0.12, 0.172), along = vec2(0.62, 0.785);
    float line = p.y > 0.1 && abs(p.x) < p.y * 1.3 ? 1.0 : abs(length(p) - 0.205);
    vec2 fromTip = p - tip;
    return min(line, arrowHead(vec2(dot(fromTip, vec2(along.y, -along.x)), dot(fromTip, along)), 0.16));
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
    float radius = length(p);
    return max(radius - 0.278, 0.066 - abs(radius - 0.205));
}

float signs(Point at)
{
    vec3 place;
    bool isEnd, isSide;
    faceOf(at, place, isEnd, isSide);
    // Pictures stand upright in the block's frame and aren't mirrored on any side.
    vec2 p = isEnd ? vec2(-place.x * sign(place.z), place.y)
        : isSide ? vec2(place.z * sign(place.x), place.y)
        : place.xz * vec2(sign(place.y), 1.0);
    float away = (at.mark < 4.5 ? key(p) : at.mark < 5.5 ? keyhole(p) : coin(p)) - 0.042;
    if (at.mark < 3.5) away = isSide ? arrowAround(place.yz) - 0.04 : 1.0;
    return at.mark < 2.5 ? 0.0 : softly(away, place);
}

// Marks shine a little by themselves: they have to be read on the dark side, too.
void paint(inout Surface made, vec3 color, float share)
{
    made.color = mix(made.color, color * 0.6, share);
    made.emission += color * share * 0.42;
}
