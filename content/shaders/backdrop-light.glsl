#version 330

in float height;
uniform vec3 top;
uniform vec3 bottom;
out vec4 pixel;

void main()
{
    // A grain below one step of brightness keeps the gentle gradient free of bands.
    float grain = fract(sin(dot(gl_FragCoord.xy, vec2(12.9898, 78.233))) * 43758.5453) - 0.5;
    pixel = vec4(mix(bottom, top, height) + grain / 255.0, 1.0);
}
