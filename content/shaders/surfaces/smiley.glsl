// It looks where it goes, and is glad of it.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    vec2 q = vec2(abs(p.x), p.y);
    made.roughness = 0.25;
    float away = toArrow(at);
    if (abs(p.z) > at.extents.z - 0.07 && (p.z > 0.0 || at.mark > 1.5))
    {
        float eyes = length((q - vec2(0.15, 0.1)) * vec2(1.0, 0.7)) - 0.052;
        float mouth = q.y < -0.03 ? abs(length(q - vec2(0.0, -0.03)) - 0.19) - 0.028 : length(q - vec2(0.19, -0.03)) - 0.028;
        away = min(eyes, mouth);
        made.color = mix(made.color, vec3(1.0, 0.45, 0.4), 0.55 * smoothstep(0.09, 0.03, length(q - vec2(0.31, -0.05))));
    }
    made.color = mix(made.color, vec3(0.32, 0.16, 0.1), softly(away, at.position));
}
