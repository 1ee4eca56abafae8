// Puts a vertex into the world: by its object's matrix, or by its bones, together with the values of its own body.
#include "shared/scene"

layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexUv;
layout(location = 3) in vec2 vertexLightMapUv;
layout(location = 4) in vec4 vertexColor;

struct Placement
{
    vec3 position, normal;
    vec4 tint;
    vec3 light, lean;
    vec2 flashAndDissolve;
};

#ifdef SKINNED
layout(location = 5) in vec4 vertexBones;
layout(location = 6) in vec4 vertexWeights;
uniform samplerBuffer palette;
uniform int boneCount;

Placement placed()
{
    int body = gl_InstanceID * (boneCount + 1) * 3;
    mat3x4 rows = mat3x4(0);
    for (int i = 0; i < 4; i++)
    {
        int bone = body + 3 + int(vertexBones[i]) * 3;
        rows += vertexWeights[i] * mat3x4(
            texelFetch(palette, bone), texelFetch(palette, bone + 1), texelFetch(palette, bone + 2));
    }
    vec4 lightAndFlash = texelFetch(palette, body + 1), leanAndDissolve = texelFetch(palette, body + 2);
    return Placement(vec4(vertexPosition, 1) * rows, normalize(vec4(vertexNormal, 0) * rows),
        texelFetch(palette, body), lightAndFlash.rgb, leanAndDissolve.xyz, vec2(lightAndFlash.w, leanAndDissolve.w));
}
#else
uniform mat4 model;
uniform vec3 objectLight[2];
uniform vec4 _MainColor = vec4(1);
uniform float _SHLightingScale = 1;
uniform float _Amount = 0;

Placement placed()
{
    return Placement((model * vec4(vertexPosition, 1)).xyz, normalize(mat3(model) * vertexNormal),
        _MainColor, objectLight[0], objectLight[1], vec2(_SHLightingScale, _Amount));
}
#endif
