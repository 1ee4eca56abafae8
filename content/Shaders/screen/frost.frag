#include "shared/screen"

uniform float _Amp = 0;   // 0.78 when it is full

// Ice grows in needles, 60 degrees apart.
float needles(vec2 at)
{
    float ice = 0.0;
    for (int i = 0; i < 3; i++)
    {
        float ridge = 1.0 - abs(clouds(at * vec2(0.9, 13.0)) * 2.0 - 1.0);
        ridge *= ridge;
        ice = max(ice, ridge * ridge * random(vec2(floor(at.y * 13.0), i)));
        at = mat2(0.5, 0.866, -0.866, 0.5) * at + 3.7;
    }
    return ice;
}

void main()
{
    vec2 at = fromCenter(uv);
    float ice = needles(at * 1.3 + clouds(at * 1.5) * 0.1);
    float reach = length(at * vec2(0.62, 0.95)) + (clouds(at * 3.0) - 0.5) * 0.45 + ice * 0.3;
    float frost = smoothstep(1.65 - _Amp * 1.25, 2.2 - _Amp * 1.25, reach);

    vec3 color = sampleScreen(uv + (ice - 0.3) * 0.05 * frost);
    color = mix(color, vec3(luminance(color)) * vec3(0.85, 1.0, 1.16), _Amp * 0.5);
    vec3 white = vec3(0.42, 0.55, 0.66) + vec3(0.42, 0.38, 0.33) * ice * ice;
    result = graded(mix(color, white, frost * (0.42 + 0.5 * ice)));
}
