// A window to the night sky, with clouds of the block's colour and stars.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    vec3 light = made.color;
    float cloud = smoothstep(0.3, 1.1, noise(p * 2.4 + 9.0) + 0.4 * noise(p * 6.0));
    vec3 cell = floor(p * 7.0 + 0.25);
    vec3 toStar = (fract(p * 7.0 + 0.25) - 0.3 - 0.4 * vec3(hash(cell), hash(cell + 3.0), hash(cell + 7.0))) * (1.0 - abs(at.normal));
    float star = smoothstep(0.17, 0.04, length(toStar)) * step(0.55, hash(cell + 11.0));
    made.color = light * 0.22 + vec3(0.03, 0.03, 0.1);
    made.roughness = 0.12;
    made.emission = light * (0.45 * cloud + 0.5 * smoothstep(0.08, 0.0, toEdge(at))) + vec3(0.85) * max(star, arrows(at));
}
