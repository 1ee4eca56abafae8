// Scenery, lit by the level's light map.
#include "shared/surface"

in vec2 lightMapUv;
uniform sampler2D lightMap;

vec3 bakedLight(vec3 n)
{
    vec3 light = toLinear(textureLod(lightMap, lightMapUv, 0.0).rgb) * bakedRange;
#ifdef FINE
    // A shadow takes the sun out of the baked light, but no more than there can have been of it.
    vec3 shaded = max(light - sun * max(dot(n, sunDirection), 0.0) * 2.0, min(light, max(skyLight * 0.5, light * 0.4)));
    light = mix(shaded, light, sunShare());
#endif
#ifdef HAS_NormalMap
    light *= 1.0 + 0.5 * dot(n - normal, normalize(sunDirection + vec3(0, 1, 0)));
#endif
    return light + pointLights(n);
}

vec4 bakedSurface()
{
    vec4 base = baseColor();
    return vec4(seenThroughFog(base.rgb * bakedLight(relief(normal)) + emission()), base.a);
}
