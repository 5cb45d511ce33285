#version 330

layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec4 vertexColor;

uniform mat4 toClip;
out vec2 uv;
out vec4 color;

void main()
{
    uv = vertexUv;
    color = vertexColor;
    gl_Position = toClip * vec4(vertexPosition, 1.0);
}
