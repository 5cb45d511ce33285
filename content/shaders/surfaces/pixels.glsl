// As the first machines drew it, twelve dots to a block.

void surface(in Point at, inout Surface made)
{
    vec3 place;
    bool isEnd, isSide, bothWays = at.mark > 1.5;
    faceOf(at, place, isEnd, isSide);
    const float dots = 12.0 / 0.975;
    vec2 dot = floor((isEnd ? place.xy : isSide ? place.yz : place.xz) * dots) + 0.5, extents = isEnd ? at.extents.xy : isSide ? at.extents.yz : at.extents.xz;
    vec2 inside = floor(extents * dots + 0.5) - abs(dot);
    made.color *= min(inside.x, inside.y) < 1.0 ? 0.62 : min(inside.x, inside.y) < 2.0 ? 1.12 : 1.0;
    made.roughness = 1.0;

    // A shaft of two dots, and a head that loses two with each row.
    float tip = at.extents.z * dots - 1.6, along = bothWays ? abs(dot.y) : dot.y, across = abs(dot.x);
    bool isArrow = along > tip - 4.0 ? across < tip - along : across < 1.0 && along > -tip;
    if (isEnd) isArrow = (place.z > 0.0 || bothWays) && max(across, abs(dot.y)) < 2.0;
    paint(made, vec3(1.0), isArrow ? 1.0 : 0.0);
}
