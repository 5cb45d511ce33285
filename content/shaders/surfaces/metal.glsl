// Polished metal under a studio's sky, with engraved arrows.

uniform vec4 engraving;

void surface(in Point at, inout Surface made)
{
    // Faces are a little convex, so that the sky runs across them.
    vec3 p = at.position - at.center;
    float sky = reflect(normalize(at.world - eye), normalize(worldNormal)).y + dot(p, vec3(0.35, 0.5, 0.3));
    float bright = 0.5 + 0.5 * sin(sky * 3.6 + 0.4);
    made.color *= 0.74 + 0.32 * bright;
    made.metal = 1.0;
    made.roughness = 0.15;
    float away = toArrow(at), arrow = softly(away, at.position);
    made.emission = made.color * (0.1 + 0.12 * smoothstep(0.72, 1.0, bright) + 0.35 * smoothstep(0.022, 0.0, abs(away - 0.014))) * (1.0 - arrow);
    made.color = mix(made.color, engraving.rgb, arrow);
}
