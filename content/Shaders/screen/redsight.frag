// Calm red sight, in which warm things glow.
#include "shared/torn"

uniform float _Control = 0;     // 1.38 when it is full
uniform float _PTime = 0;

void main()
{
    float amount = clamp(_Control / 1.38, 0.0, 1.0);
    vec3 color = sampleScreen(uv + vec2(tornBands() * 0.03, 0));
    float light = luminance(color), warm = clamp((color.r - color.b) * 2.5, 0.0, 1.0);
    vec3 seen = mix(vec3(0.5, 0.04, 0.05), vec3(1.0, 0.3, 0.12), warm) * (0.12 + light * 1.7)
        + warm * warm * vec3(0.5, 0.34, 0.08);
    float breath = 0.94 + 0.06 * sin(_PTime * 2.0);
    result = graded(mix(color, seen * breath, amount));
}
