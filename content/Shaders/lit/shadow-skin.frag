// Drawn over a body that no shot can hurt: smoke that crawls upwards, and a cold light along its outline.
#pragma blend alpha
#include "shared/surface"

uniform vec3 _RimColor = vec3(0.42, 0.16, 0.9);
uniform vec3 _SmokeColor = vec3(0.0015, 0.001, 0.004);
uniform float _Thickness = 0.86;

void main()
{
    float rim = 1.0 - abs(dot(normalize(normal), normalize(cameraPosition - worldPosition)));
    float waves = sin(worldPosition.y * 5.0 - time * 3.1 + sin(worldPosition.x * 4.0 + time) * 1.3)
        * sin(worldPosition.z * 4.3 + worldPosition.y * 2.0 - time * 1.7);
    float edge = pow(rim, 5.0) * (0.9 + 0.6 * waves);
    result = vec4(toneMap(mix(_SmokeColor, _RimColor * 1.6, edge)), mix(_Thickness + 0.12 * waves, 1.0, edge));
}
