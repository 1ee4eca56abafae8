// Transforms a vertex to world space, by a model matrix or by skinning, and reads the properties of its instance.
#include "shared/scene"

layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexUv;
layout(location = 3) in vec2 vertexLightMapUv;
layout(location = 4) in vec4 vertexColor;

struct Vertex
{
    vec3 position, normal;
    vec4 tint;
    vec3 ambient, gradient;   // as sampled from the light probes
    vec2 flashAndDissolve;
};

#ifdef SKINNED
layout(location = 5) in vec4 vertexBones;
layout(location = 6) in vec4 vertexWeights;
uniform samplerBuffer bonePalette;
uniform int boneCount;

int instanceRow() { return gl_InstanceID * (boneCount + 1) * 3; }

// The rows of the matrix from mesh to world space.
mat3x4 modelRows()
{
    mat3x4 rows = mat3x4(0);
    for (int i = 0; i < 4; i++)
    {
        int bone = instanceRow() + 3 + int(vertexBones[i]) * 3;
        rows += vertexWeights[i] * mat3x4(
            texelFetch(bonePalette, bone), texelFetch(bonePalette, bone + 1), texelFetch(bonePalette, bone + 2));
    }
    return rows;
}

Vertex transformed()
{
    int instance = instanceRow();
    mat3x4 rows = modelRows();
    vec4 ambientAndFlash = texelFetch(bonePalette, instance + 1);
    vec4 gradientAndDissolve = texelFetch(bonePalette, instance + 2);
    return Vertex(vec4(vertexPosition, 1) * rows, normalize(vec4(vertexNormal, 0) * rows),
        texelFetch(bonePalette, instance), ambientAndFlash.rgb, gradientAndDissolve.xyz,
        vec2(ambientAndFlash.w, gradientAndDissolve.w));
}
#else
uniform mat4 modelToWorld;
uniform vec3 ambientLight[2];
uniform vec4 _MainColor = vec4(1);
uniform float _SHLightingScale = 1;
uniform float _Amount = 0;

mat3x4 modelRows() { return mat3x4(transpose(modelToWorld)); }

Vertex transformed()
{
    return Vertex((modelToWorld * vec4(vertexPosition, 1)).xyz, normalize(mat3(modelToWorld) * vertexNormal),
        _MainColor, ambientLight[0], ambientLight[1], vec2(_SHLightingScale, _Amount));
}
#endif
