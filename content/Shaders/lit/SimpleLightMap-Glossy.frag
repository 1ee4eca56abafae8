// Wet asphalt and car paint. The vertex alpha is the wetness; above one half there is a puddle.
#include "shared/baked"
#include "shared/room"

void main()
{
    vec3 color = baseColor().rgb, n = normalize(normal), fromCamera = normalize(worldPosition - cameraPosition);
    vec3 light = bakedLight(n);

    // Water collects in the dark hollows of the texture; bright grains stand out of it and perturb the reflection.
    float grain = min(color.g, 0.2) - 0.11;
    float water = smoothstep(0.47, 0.6, tint.a - grain * 1.1);
    vec3 reflected = reflect(fromCamera, n);
    reflected.y = abs(reflected.y + grain * (3.0 - 2.2 * water));

    float fresnel = 1.0 - abs(dot(fromCamera, n));
    fresnel *= fresnel;
    float occlusion = min(light.b / skyLight.b * 2.0, 1.0);
    float reflectance = (0.05 + 0.95 * fresnel * fresnel) * mix(0.12, 0.9, water) * occlusion;
    result = vec4(applyFog(mix(color * light * (1.0 - 0.5 * water), reflectedRoom(reflected), reflectance)), 1);
}
