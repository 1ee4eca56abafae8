// Wet asphalt and car paint. They reflect the four walls of their room (a parallax-corrected box) and the sky above.
// The vertex alpha is the wetness; above one half there is a puddle.
#include "shared/baked"

uniform sampler2D reflectionMap;                  // four bands for each room: its walls at +z, -z, +x and -x
uniform vec4 _RoomLow = vec4(-100, 0, -100, 0);   // a corner of the room, and its number
uniform vec4 _RoomHigh = vec4(100, 26, 100, 1);   // the opposite corner, and the number of rooms

vec3 reflectedRoom(vec3 direction)
{
    vec2 corner = mix(_RoomLow.xz, _RoomHigh.xz, step(0.0, direction.xz));
    vec2 distances = abs(corner - worldPosition.xz) / max(abs(direction.xz), 1e-3);
    bool alongX = distances.x < distances.y;
    vec3 hit = worldPosition + direction * min(distances.x, distances.y);
    hit = clamp((hit - _RoomLow.xyz) / (_RoomHigh.xyz - _RoomLow.xyz), 0.01, 0.99);
    float wall = alongX ? (direction.x > 0.0 ? 2.0 : 3.0) : (direction.z > 0.0 ? 0.0 : 1.0);
    float band = (_RoomLow.w * 4.0 + wall + 1.0 - hit.y) / (_RoomHigh.w * 4.0);
    vec4 reflected = textureLod(reflectionMap, vec2(alongX ? hit.z : hit.x, band), 0.0);

    float glow = max(dot(direction, sunDirection), 0.0);
    glow *= glow;
    vec3 sky = fog * 1.3 + sun * (glow * glow * smoothstep(0.02, 0.2, direction.y));
    return sky * (1.0 - reflected.a) + toLinear(reflected.rgb) * bakedRange;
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
    result = vec4(applyFog(mix(color * light * (1.0 - 0.5 * water), reflectedRoom(reflected), reflectance)), 1);
}
