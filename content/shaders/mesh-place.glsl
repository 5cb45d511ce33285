#version 330

layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec4 vertexColor;

// One for each drawn mesh: the rows of its pose, its colour, its mark and glow.
layout(location = 3) in vec4 rowX;
layout(location = 4) in vec4 rowY;
layout(location = 5) in vec4 rowZ;
layout(location = 6) in vec4 tint;
layout(location = 7) in vec2 markAndGlow;

uniform mat4 toClip;

out vec3 localPosition;
out vec3 localNormal;
out vec3 worldPosition;
out vec3 worldNormal;
out vec4 color;
flat out vec2 extras;
#ifdef BENDS_NORMALS
flat out mat3 normalsToWorld;
#endif

void main()
{
    vec4 local = vec4(vertexPosition, 1.0);
    worldPosition = vec3(dot(rowX, local), dot(rowY, local), dot(rowZ, local));
    // Normals stay upright on bodies that are scaled differently along their axes.
    mat3 turn = transpose(mat3(cross(rowY.xyz, rowZ.xyz), cross(rowZ.xyz, rowX.xyz), cross(rowX.xyz, rowY.xyz)));
    worldNormal = turn * vertexNormal;
#ifdef BENDS_NORMALS
    normalsToWorld = turn;
#endif
    localPosition = vertexPosition;
    localNormal = vertexNormal;
    color = vertexColor * tint;
    extras = markAndGlow;
    gl_Position = toClip * vec4(worldPosition, 1.0);
}
