// A puddle with a ragged edge.
#pragma vertex water
#pragma blend alpha
#include "shared/surface"
#include "shared/room"
#include "shared/clouds"

void main()
{
    vec3 n = normalize(normal), fromCamera = normalize(worldPosition - cameraPosition), reflected = reflect(fromCamera, n);
    float fresnel = 1.0 - abs(dot(fromCamera, n));
    fresnel *= fresnel;
    float reflectance = 0.15 + 0.85 * fresnel;

    vec3 light = reflectedRoom(vec3(reflected.x, abs(reflected.y), reflected.z)) * reflectance + pointLights(n) * 0.05;
    float edge = length(uv * 2.0 - 1.0) + (clouds(uv * 6.0) - 0.5) * 0.4, opacity = mix(0.75, 1.0, reflectance);
    result = vec4(applyFog(light / opacity), opacity * smoothstep(0.93, 0.86, edge));
}
