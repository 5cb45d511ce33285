// Lacquer or polished metal under a studio's sky, without any mark.

uniform vec4 metallic;

void surface(in Point at, inout Surface made)
{
    float sky = reflect(normalize(at.world - eye), normalize(worldNormal)).y + dot(at.position - at.center, vec3(0.2, 0.35, 0.0));
    float bright = 0.5 + 0.5 * sin(sky * 3.6 + 0.4);
    made.metal = metallic.x;
    made.roughness = 0.16;
    made.color *= mix(1.0, 0.8 + 0.26 * bright, metallic.x);
    made.emission = made.color * 0.1 + mix(vec3(0.08), made.color * 0.14, metallic.x) * smoothstep(0.72, 1.0, bright);
}
