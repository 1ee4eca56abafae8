#include "shared/screen"

uniform float _Amp = 0;

void main()
{
    vec2 at = uv - 0.5;
    float distance = dot(at, at) * 2.0;
    vec2 bent = at * mix(1.0, 0.5 + 0.62 * distance, _Amp);
    float edge = smoothstep(0.75, 1.05, distance) * _Amp;
    result = graded(sampleScreen(bent + 0.5) * (1.0 - 0.35 * edge));
}
