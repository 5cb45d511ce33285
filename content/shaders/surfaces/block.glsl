// The usual block with its arrows.

void surface(in Point at, inout Surface made)
{
    made.roughness = 0.38;
    paint(made, vec3(1.0), arrows(at));
}
