#include "shared/rings"

uniform float _Time1 = 0;   // the radius of the wave, in cells
uniform float _Amp = 8;

void main()
{
    float distance = length(cellsFromCenter()), amount = _Amp / 8.0;
    float front = ring(distance, _Time1, 3.2) * amount;
    vec3 color = sampleScreen(towardsCenter(uv, front * 0.05));
    float outside = smoothstep(_Time1 - 1.0, _Time1 + 1.0, distance) * smoothstep(0.0, 4.0, _Time1) * amount;
    color = mix(color, luminance(color) * vec3(0.62, 0.66, 0.72), outside);
    result = graded(color + front * front * vec3(1.0, 0.82, 0.5) * 0.8);
}
