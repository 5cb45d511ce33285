#version 330

// Lights every mesh. What a mesh is made of says a surface: a file in surfaces/, named by the material, that stands at
// the marked line below. It defines one function,
//
//     void surface(in Point at, inout Surface made)
//
// which gets the place on the mesh and changes what it wants to of the surface. It may declare uniforms of the type
// vec4; the material's numbers set them by name (a number that a material doesn't set is 0).
// Helpers: hash(vec3), noise(vec3), stroke(point, a, b) for lines, and the marks of blocks in marks.glsl: a surface for
// blocks ends with paint(made, colour, arrows(at)).

struct Point
{
    vec3 position;  // in the mesh's own space; a block's cell is one unit
    vec3 normal;    // in the same space
    vec3 center;    // of the mesh
    vec3 extents;   // half the size of the mesh
    vec3 world;
    float mark;     // the renderer's number
};

struct Surface
{
    vec3 color;      // begins as the renderer's colour
    float alpha;
    float roughness; // 0 is polished, 1 is chalk
    float metal;     // 1 takes on the colour in its highlights
    vec3 emission;   // light of its own
    vec3 normal;     // in the mesh's space; bend it for grooves and grain
};

in vec3 localPosition;
in vec3 localNormal;
in vec3 worldPosition;
in vec3 worldNormal;
in vec4 color;
flat in vec2 extras;
#ifdef BENDS_NORMALS
flat in mat3 normalsToWorld;
#endif

uniform vec3 eye;
uniform vec3 toLight;
uniform vec3 lightColor;
uniform vec3 ambientColor;
uniform vec3 meshCenter;
uniform vec3 meshExtents;
uniform vec3 fogColor;
uniform vec4 fog; // mode (0 none), density, start, end

// How full space is, layer beside layer; alpha is the next layer.
uniform sampler2D fullness;
uniform vec4 fullnessCorner; // and cells in a unit
uniform vec3 fullnessCount;

out vec4 pixel;

float hash(vec3 p)
{
    p = fract(p * 0.3183099 + 0.1);
    p *= 17.0;
    return fract(p.x * p.y * p.z * (p.x + p.y + p.z));
}

float noise(vec3 p)
{
    vec3 i = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(
        mix(mix(hash(i), hash(i + vec3(1, 0, 0)), f.x), mix(hash(i + vec3(0, 1, 0)), hash(i + vec3(1, 1, 0)), f.x), f.y),
        mix(mix(hash(i + vec3(0, 0, 1)), hash(i + vec3(1, 0, 1)), f.x), mix(hash(i + vec3(0, 1, 1)), hash(i + vec3(1, 1, 1)), f.x), f.y),
        f.z);
}

// The distance from a line between two points.
float stroke(vec2 p, vec2 a, vec2 b)
{
    vec2 along = b - a, from = p - a;
    return length(from - along * clamp(dot(from, along) / dot(along, along), 0.0, 1.0));
}

//SURFACE

float fullAt(vec3 place)
{
    vec3 cell = clamp((place - fullnessCorner.xyz) * fullnessCorner.w, vec3(0.5), fullnessCount - 0.5);
    float layer = floor(cell.z - 0.5);
    vec2 size = vec2(fullnessCount.x * fullnessCount.z, fullnessCount.y);
    vec2 full = textureLod(fullness, vec2(cell.x + layer * fullnessCount.x, cell.y) / size, 0.0).ra;
    return mix(full.x, full.y, cell.z - 0.5 - layer);
}

float fogShare(float far)
{
    if (fog.x < 0.5) return 0.0;
    if (fog.x < 1.5) return clamp((far - fog.z) / max(fog.w - fog.z, 1e-4), 0.0, 1.0);
    float thick = fog.y * far;
    return 1.0 - exp(fog.x < 2.5 ? -thick : -thick * thick);
}

void main()
{
    vec3 flatNormal = normalize(localNormal);
    Point at = Point(localPosition, flatNormal, meshCenter, meshExtents, worldPosition, extras.x);
    Surface made = Surface(color.rgb, color.a, 0.45, 0.0, vec3(0.0), flatNormal);
    surface(at, made);

    vec3 toEye = normalize(eye - worldPosition);
#ifdef BENDS_NORMALS
    vec3 normal = normalize(normalsToWorld * made.normal);
#else
    vec3 normal = normalize(worldNormal);
#endif
    float towards = dot(normal, toLight);
    float above = normal.y * 0.5 + 0.5;

    // What stands close before the surface takes its light, and what hangs over it takes some of the sky's.
    float open = 1.0 - 0.55 * fullAt(worldPosition + normal * 0.55);
    open *= 1.0 - 0.3 * fullAt(worldPosition + normal * 0.9 + vec3(0.0, 1.1, 0.0));

    // Soft light wraps around the edge to the shade; the sky lights what looks up a little more.
    vec3 light = (ambientColor * mix(0.92, 1.08, above) + lightColor * smoothstep(-0.8, 1.0, towards) * 0.55) * open;
    // Shade keeps its colour: the darker, the fuller.
    vec3 lit = made.color * light;
    float grey = dot(lit, vec3(0.3, 0.59, 0.11));
    lit = mix(vec3(grey), lit, 1.0 + 0.25 * (1.0 - clamp(light.g, 0.0, 1.0)));

    vec3 halfway = normalize(toLight + toEye);
    float shine = 1.0 - made.roughness;
    float highlight = pow(max(dot(normal, halfway), 0.0), mix(6.0, 180.0, shine * shine)) * shine * 0.55;
    // It gleams on round edges. A flat side would flash as a whole and hide its mark; metal is to flash.
    vec3 axes = abs(flatNormal);
    highlight *= 1.0 - 0.75 * (1.0 - made.metal) * smoothstep(0.98, 1.0, max(axes.x, max(axes.y, axes.z)));
    float rim = pow(1.0 - max(dot(normal, toEye), 0.0), 4.0) * above * shine * 0.35;
    lit += (highlight * lightColor + rim) * mix(vec3(1.0), made.color, made.metal);
    lit += made.emission + made.color * extras.y * 0.6;

    lit = mix(lit, fogColor, fogShare(distance(eye, worldPosition)));
    pixel = vec4(lit * made.alpha, made.alpha);
}
