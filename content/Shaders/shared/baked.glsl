// Static geometry, lit by the light map.
#include "shared/surface"
#include "shared/emission"

in vec2 lightMapUv;
uniform sampler2D lightMap;

vec3 bakedLight(vec3 n)
{
    vec3 light = toLinear(textureLod(lightMap, lightMapUv, 0.0).rgb) * bakedRange;
#ifdef FINE
    // A dynamic shadow removes the sun from the baked light, but never more than the light map can contain.
    vec3 shaded = max(light - sun * max(dot(n, sunDirection), 0.0) * 2.0, min(light, max(skyLight * 0.5, light * 0.4)));
    light = mix(shaded, light, sunVisibility());
#endif
#ifdef HAS_NormalMap
    light *= 1.0 + 0.5 * dot(n - normal, normalize(sunDirection + vec3(0, 1, 0)));
#endif
    return light + pointLights(n);
}

vec4 shadeBaked()
{
    vec4 base = baseColor();
    return vec4(applyFog(base.rgb * bakedLight(applyNormalMap(normal)) + emission()), base.a);
}
