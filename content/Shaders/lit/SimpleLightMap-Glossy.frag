// Wet asphalt and car paint. They reflect the street as two flat rows of houses under the sky.
// The vertex alpha is the wetness; above one half there is a puddle.
#include "shared/baked"

uniform sampler2D reflectionMap;

// World x at both ends of the reflection map, the houses' distance from z = 0, and their height.
uniform vec4 _Street = vec4(-40, 160, 11, 26);

vec3 reflectedStreet(vec3 direction)
{
    float distance = abs(_Street.z * sign(direction.z) - worldPosition.z) / max(abs(direction.z), 1e-3);
    vec2 hit = (worldPosition.xy + direction.xy * distance - vec2(_Street.x, 0)) / vec2(_Street.y - _Street.x, _Street.w);
    hit = clamp(hit, 0.01, 0.99);
    vec4 house = textureLod(reflectionMap, vec2(hit.x, (direction.z > 0.0 ? 0.5 : 1.0) - hit.y * 0.5), 0.0);

    float glow = max(dot(direction, sunDirection), 0.0);
    glow *= glow;
    vec3 sky = fog * 1.3 + sun * (glow * glow * smoothstep(0.02, 0.2, direction.y));
    return sky * (1.0 - house.a) + toLinear(house.rgb) * bakedRange;
}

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
    result = vec4(applyFog(mix(color * light * (1.0 - 0.5 * water), reflectedStreet(reflected), reflectance)), 1);
}
