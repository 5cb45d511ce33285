// The usual block with a sign for what it does.

void surface(in Point at, inout Surface made)
{
    made.roughness = 0.38;
    bool isGolden = at.mark > 3.5 && at.mark < 5.5;
    paint(made, isGolden ? vec3(1.0, 0.66, 0.1) : vec3(1.0), signs(at));
}
