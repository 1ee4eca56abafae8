// Shared by all lit surfaces: base colour, normal mapping, point lights, the sun's shadow map and fog.
#include "shared/scene"

in vec3 worldPosition;
in vec3 normal;
in vec2 uv;
in vec4 tint;
in vec4 fogColor;   // alpha: distance; for skinned meshes, the fog itself and what it lets through
out vec4 result;

uniform mat4 lightPositions;   // columns: x, y, z and 1 / squared range of up to four point lights
uniform mat4 lightColors;      // a column for each light

uniform sampler2D _MainTex;
uniform sampler2D _NormalMap;
uniform float _Cutoff = 0.5;

vec4 baseColor()
{
#ifdef FINE
    vec4 texel = texture(_MainTex, uv);
#else
    // A mip bias in place of anisotropic filtering, without which the road would blur a few steps ahead.
    vec4 texel = texture(_MainTex, uv, -0.5);
#endif
#ifdef HAS_Cutoff
    if (texel.a * tint.a < _Cutoff) discard;
#endif

    // With multisampling a pixel's centre can lie outside the triangle, where an interpolated colour may be negative.
    return vec4(toLinear(texel.rgb), texel.a) * max(tint, 0.0);
}

// Normal mapping without vertex tangents: the tangent frame comes from screen-space derivatives.
vec3 applyNormalMap(vec3 n)
{
#if defined(HAS_NormalMap) && !defined(LOW_DETAIL)
    vec3 a = cross(dFdy(worldPosition), n), b = cross(n, dFdx(worldPosition));
    vec2 uvX = dFdx(uv), uvY = dFdy(uv);
    vec3 tangent = a * uvX.x + b * uvY.x, bitangent = a * uvX.y + b * uvY.y;
    float scale = -upright * inversesqrt(max(max(dot(tangent, tangent), dot(bitangent, bitangent)), 1e-30));
    vec2 bump = texture(_NormalMap, uv).xy * 2.0 - 1.0;
    n = (tangent * bump.x - bitangent * bump.y) * scale + n * sqrt(max(1.0 - dot(bump, bump), 0.01));
#endif
    return normalize(n);
}

vec3 pointLights(vec3 n)
{
    vec4 x = lightPositions[0] - worldPosition.x;
    vec4 y = lightPositions[1] - worldPosition.y;
    vec4 z = lightPositions[2] - worldPosition.z;
    vec4 distanceSquared = x * x + y * y + z * z + 1e-4;
    vec4 falloff = max(1.0 - distanceSquared * lightPositions[3], 0.0);
    vec4 diffuse = max((x * n.x + y * n.y + z * n.z) * inversesqrt(distanceSquared) * 0.8 + 0.2, 0.0);
    vec4 attenuation = falloff * falloff * falloff * diffuse;
#ifdef FINE
    return (lightColors * attenuation).rgb;
#else
    return lightColors[0].rgb * attenuation[0] + lightColors[1].rgb * attenuation[1];
#endif
}

// 1 in sunlight, 0 in the shadow of a dynamic object. Fades out at the edge of the shadow map.
#ifdef FINE
uniform sampler2DShadow shadowMap;

float sunVisibility()
{
    vec3 at = (worldToShadow * vec4(worldPosition + normalize(normal) * 0.06, 1.0)).xyz;
    float lit = textureOffset(shadowMap, at, ivec2(-1, 0)) + textureOffset(shadowMap, at, ivec2(1, 0))
        + textureOffset(shadowMap, at, ivec2(0, -1)) + textureOffset(shadowMap, at, ivec2(0, 1));
    vec3 fromCenter = abs(at - 0.5);
    return mix(lit * 0.25, 1.0, smoothstep(0.42, 0.5, max(fromCenter.x, max(fromCenter.y, fromCenter.z))));
}
#else
float sunVisibility() { return 1.0; }
#endif

vec3 applyFog(vec3 light)
{
#ifdef SKINNED
    return toneMap(light * fogColor.a + fogColor.rgb);
#else
    float remaining = remainingLight(worldPosition);
    return toneMap(mix(fogColor.rgb, light, fogTransmittance(fogColor.a)) * remaining * remaining);
#endif
}
