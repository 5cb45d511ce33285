// The usual block, lit by the glow and the echo of the blocks that moved last.

uniform vec4 _EmissionCenter;
uniform vec4 _Size;
uniform vec4 _Brightness;
uniform vec4 _EchoCenter;
uniform vec4 _EchoSize;
uniform vec4 _EchoBrightness;

// 1 within the box, and less and less around it.
float nearTo(vec3 place, vec3 center, vec3 size)
{
    return exp(-1.4 * length(max(abs(place - center) - size * 0.5, 0.0)));
}

void surface(in Point at, inout Surface made)
{
    made.roughness = 0.38;
    float glow = min(_Brightness.x, 1.0) * nearTo(at.world, _EmissionCenter.xyz, _Size.xyz);
    // An echo is too short to get bright by itself.
    glow += 30.0 * _EchoBrightness.x * nearTo(at.world, _EchoCenter.xyz, _EchoSize.xyz);
    made.emission = mix(made.color, vec3(1.0, 0.9, 0.6), 0.5) * glow * 0.4;
    paint(made, vec3(1.0), arrows(at));
}
