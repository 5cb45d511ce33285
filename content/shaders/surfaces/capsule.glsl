// Two halves: the coloured one goes ahead. The arrow changes its colour where they meet.

void surface(in Point at, inout Surface made)
{
    float z = at.position.z - at.center.z, arrow = arrows(at);
    vec3 color = made.color, shell = vec3(0.97, 0.97, 0.99);
    if (at.mark > 1.5) z = abs(z) - 0.16;
    float ahead = smoothstep(-0.008, 0.008, z);
    made.roughness = 0.3;
    made.color = mix(mix(shell, color, ahead), mix(color * 0.75, shell, ahead), arrow);
    made.color *= 1.0 - 0.25 * smoothstep(0.022, 0.0, abs(z)) * (1.0 - arrow);
    made.emission += made.color * arrow * ahead * 0.3;
}
