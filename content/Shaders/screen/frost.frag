#include "shared/screen"

uniform float _Amp = 0;   // 0.78 when it is full

// Needles of ice: folded lines at ever finer angles.
float needles(vec2 at)
{
    float sum = 0.0, weight = 0.5;
    for (int i = 0; i < 3; i++)
    {
        vec2 folded = abs(fract(at) - 0.5);
        sum += weight * abs(folded.x + folded.y - 0.5) * 2.0;
        at = mat2(1.32, 1.12, -1.12, 1.32) * at + folded.yx * 0.9;
        weight *= 0.6;
    }
    return sum;
}

void main()
{
    vec2 at = fromCenter(uv);
    float ice = needles(at * 1.7 + clouds(at * 2.0) * 0.3);
    float reach = length(at * vec2(0.62, 0.95)) + (clouds(at * 3.0) - 0.5) * 0.45 + ice * 0.3;
    float frost = smoothstep(1.65 - _Amp * 1.25, 2.2 - _Amp * 1.25, reach);

    vec3 color = sampleScreen(uv + (ice - 0.4) * 0.035 * frost);
    color = mix(color, vec3(luminance(color)) * vec3(0.85, 1.0, 1.16), _Amp * 0.5);
    vec3 white = vec3(0.55, 0.68, 0.78) * (0.35 + 1.1 * ice) + vec3(0.3) * smoothstep(0.62, 0.85, ice);
    result = graded(mix(color, white, frost * (0.35 + 0.5 * ice)));
}
