#include "shared/screen"

uniform float _Amp = 0;   // 0.01 when it is full

void main()
{
    float amount = _Amp * 100.0;
    vec2 at = fromCenter(uv);
    vec2 wobble = vec2(sin(at.y * 5.0 + time * 1.7) + sin(at.y * 11.0 - time * 2.3) * 0.4, sin(at.x * 4.0 + time * 1.4));
    vec3 color = sampleScreen(uv + wobble * _Amp * 0.9);

    // Caustics: where two moving waves cross, light gathers.
    vec2 warped = at * 5.0 + wobble * 0.8;
    float net = abs(sin(warped.x + sin(warped.y * 1.3 + time)) + sin(warped.y * 1.1 - time * 0.8 + sin(warped.x)));
    float caustics = pow(max(1.0 - net, 0.0), 3.0) * (0.7 - uv.y * 0.6);
    vec3 water = vec3(0.03, 0.2, 0.22);
    color = mix(color * vec3(0.45, 0.95, 0.9), water, 0.25 + 0.3 * uv.y) + caustics * vec3(0.12, 0.3, 0.26);
    result = graded(mix(sampleScreen(uv), color, amount));
}
