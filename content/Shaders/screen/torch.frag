#include "shared/screen"

uniform float _Amp = 0;
uniform vec4 _Ran = vec4(0);   // the flicker, a random number, the size of the cone

void main()
{
    vec2 at = fromCenter(uv) + vec2(0.0, -0.08);
    float distance = length(at * vec2(0.82, 1.0));
    float cone = smoothstep(0.75 + _Ran.z, 0.2, distance) * (0.9 + 0.1 * sin(distance * 34.0));

    // It trembles all the time, but fails slowly: fast flashes harm.
    float failing = smoothstep(0.4, 0.2, clouds(vec2(time * 1.6, 0.5))) * (0.6 + 0.1 * _Ran.y);
    float light = cone * (1.35 - _Ran.x * 0.5 - failing);
    vec3 color = sampleScreen(uv);
    result = graded(mix(color, color * (light * vec3(1.3, 1.18, 0.92) + vec3(0.05, 0.06, 0.08)), _Amp));
}
