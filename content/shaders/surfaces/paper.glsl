// Folded sheets: each side has four creases that meet in the middle, and a white arrow lies on top.

void surface(in Point at, inout Surface made)
{
    // Between the creases the paper leans a little towards its own edge: along the second longest way from the middle.
    vec3 p = at.position - at.center, way = abs(p / at.extents);
    float second = max(min(way.x, way.y), min(max(way.x, way.y), way.z));
    made.normal = normalize(made.normal + sign(p) * (1.0 - step(0.001, abs(way - second))) * 0.3);
    made.roughness = 1.0;
    float away = toArrow(at);
    made.color *= 1.0 - 0.28 * smoothstep(0.05, 0.0, away);
    paint(made, vec3(1.0), softly(away, at.position));
}
