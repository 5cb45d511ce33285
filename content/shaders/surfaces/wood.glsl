// Wood that grew the way the block leaves, with the arrows burnt in.

void surface(in Point at, inout Surface made)
{
    vec3 p = at.position - at.center;
    // Rings of a trunk whose heart lies beside the block: bows on the ends, lines on the sides. No two blocks are alike
    // because their colours aren't.
    float ring = length(p.xy + vec2(0.35, 0.8)) * 36.0 + sin(p.z * 4.5 + p.x * 3.0) * 1.3 + made.color.b * 60.0;
    float grain = sin(ring) * 0.5 + 0.5;
    made.color *= 1.06 - 0.26 * grain * grain - 0.05 * sin(ring * 3.1);
    made.roughness = 0.6;
    float away = toArrow(at);
    made.color *= 1.0 - 0.3 * smoothstep(0.07, 0.0, away);
    made.color = mix(made.color, vec3(0.2, 0.09, 0.04), softly(away, at.position));
}
