// Gift paper with pale dots that keep clear of the arrows.

void surface(in Point at, inout Surface made)
{
    vec3 spot = (fract((at.position - at.center) * 4.0) - 0.5) * step(abs(at.normal), vec3(0.7));
    float away = toArrow(at);
    made.roughness = 0.45;
    made.color = mix(made.color, vec3(1.0, 0.96, 0.9), smoothstep(0.23, 0.19, length(spot)) * 0.36 * smoothstep(0.03, 0.05, away));
    paint(made, vec3(1.0), softly(away, at.position));
}
