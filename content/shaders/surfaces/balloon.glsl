// Rubber under air: light shines through the rim.

void surface(in Point at, inout Surface made)
{
    float facing = max(dot(normalize(eye - at.world), normalize(worldNormal)), 0.0);
    made.roughness = 0.1;
    made.color *= 0.86 + 0.14 * facing;
    made.emission += made.color * 0.34 * (1.0 - facing) * (1.0 - facing);
    paint(made, vec3(1.0), arrows(at));
}
