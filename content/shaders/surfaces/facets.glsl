// A mosaic of triangles, each in a shade of its own.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center, side = abs(at.normal);
    vec2 grid = (side.x > 0.7 ? p.yz : side.y > 0.7 ? p.xz : p.xy) * 3.0 + 0.5;
    vec2 within = fract(grid);
    made.roughness = 0.5;
    made.color *= 0.78 + 0.4 * hash(vec3(floor(grid) + 7.0, step(within.x, within.y) + 3.0));
    paint(made, vec3(1.0, 0.98, 0.94), arrows(at));
}
