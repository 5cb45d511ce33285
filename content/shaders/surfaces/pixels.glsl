// As the first machines drew it, twelve dots to a block.

void surface(in Point at, inout Surface made)
{
    const float dots = 12.0 / 0.975;
    vec3 inside = at.normal * 0.5 / dots, corner = at.center - at.extents;
    Point dot = at;
    dot.position = corner + (floor((at.position - corner - inside) * dots) + 0.5) / dots + inside;
    float edge = toEdge(dot) * dots;
    made.roughness = 1.0;
    made.color *= edge < 1.0 ? 0.62 : edge < 2.0 ? 1.12 : 1.0;
    paint(made, vec3(1.0), step(toArrow(dot), 0.012));
}
