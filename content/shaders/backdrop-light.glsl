#version 330

in float height;
uniform vec3 top;
uniform vec3 bottom;
uniform vec3 grain; // its size in pixels
out vec4 pixel;

void main()
{
    // A grain below one step of brightness keeps the gentle gradient free of bands.
    vec2 place = floor(gl_FragCoord.xy / grain.xy);
    float noise = fract(52.9829189 * fract(dot(place, vec2(0.06711056, 0.00583715)))) - 0.5;
    pixel = vec4(mix(bottom, top, height) + noise / 255.0, 1.0);
}
