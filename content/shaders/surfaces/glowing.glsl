// Fire and smoke shine by themselves; the light only rounds them a little.
void surface(in Point at, inout Surface made)
{
    made.emission = made.color * 0.8;
    made.color *= 0.3;
    made.roughness = 1.0;
}
