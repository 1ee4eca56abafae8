// Skin and cloth. The ambient light gets the direction of a street lamp overhead, so that eye sockets, ribs and folds are
// shaded anywhere. A cold rim light sets a body off from the background.
#include "shared/instance"

uniform sampler2D _EmissionMap;
uniform vec3 _Emission = vec3(0);
uniform vec3 _EdgeLight = vec3(0);      // for a body that must show against a black sky

// Strongly red texels are blood, and blood is wet.
float wetness(vec3 color) { return smoothstep(6.0, 14.0, color.r / (color.g + 1e-3)); }

// Only eyes and small sores glow, so in software a single texel has to do.
vec3 glow()
{
#ifdef FINE
    return _Emission * toLinear(texture(_EmissionMap, uv).rgb);
#else
#ifdef LOW_DETAIL
    const int Level = 1;
#else
    const int Level = 0;
#endif
    ivec2 texel = ivec2(fract(uv) * vec2(textureSize(_EmissionMap, Level)));
    return _Emission * toLinear(texelFetch(_EmissionMap, texel, Level).rgb);
#endif
}

vec3 shadeBody()
{
    vec3 color = baseColor().rgb, n = applyNormalMap(normal), toCamera = normalize(cameraPosition - worldPosition);
    vec3 toLamp = normalize(vec3(0.6 * toCamera.z, 0.75, -0.6 * toCamera.x) + 0.75 * toCamera);
    float diffuse = max(dot(n, toLamp), 0.0), fresnel = 1.0 - clamp(dot(n, toCamera), 0.0, 1.0);
    fresnel *= fresnel;

    vec3 sunlight = sun * sunVisibility() * max(dot(n, sunDirection), 0.0);
    vec3 light = ambient * (vec3(0.45, 0.53, 0.64) + 2.7 * diffuse * diffuse + sunlight) + pointLights(n);

    float wet = wetness(color), nDotH = max(dot(n, normalize(toLamp + toCamera)), 0.0);
    float highlight = nDotH / mix(14.0 - 13.0 * nDotH, 110.0 - 109.0 * nDotH, wet);
    vec3 specular = ambient * highlight * highlight * mix(color.g * 0.5, 0.45, wet);
    vec3 rim = (skyLight + 0.2 + _EdgeLight) * fresnel * fresnel * (n.y * 0.45 + 0.75) * sqrt(color);
    return applyFlash(color * light + specular + rim, color) + glow();
}
