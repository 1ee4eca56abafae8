// A puddle with a ragged edge, or standing water that fills its mesh.
#pragma vertex water
#pragma blend alpha
#include "shared/surface"
#include "shared/room"
#include "shared/clouds"

uniform vec4 _Depth = vec4(0, 0, 0, 0.75);        // its own colour, and how much of the ground it hides
uniform float _Gloss = 1.0;
uniform float _Ragged = 1.0;
uniform float _RingsOnly = 0.0;                   // 1 over water that is drawn already

void main()
{
    vec3 n = normalize(normal), fromCamera = normalize(worldPosition - cameraPosition), reflected = reflect(fromCamera, n);
    float fresnel = 1.0 - abs(dot(fromCamera, n));
    fresnel *= fresnel;
    float reflectance = (0.15 + 0.85 * fresnel) * _Gloss;

    vec3 light = reflectedRoom(vec3(reflected.x, abs(reflected.y), reflected.z)) * reflectance + pointLights(n) * 0.05
        + _Depth.rgb * (1.0 - reflectance);
    float edge = length(uv * 2.0 - 1.0) + (clouds(uv * 6.0) - 0.5) * 0.4, opacity = mix(_Depth.a, 1.0, reflectance);
    float shape = mix(1.0, smoothstep(0.93, 0.86, edge), _Ragged) * mix(1.0, smoothstep(0.0, 0.15, length(n.xz)), _RingsOnly);
    result = vec4(applyFog(light / opacity), opacity * shape);
}
