#include "shared/rings"

uniform float _Amp = 0;   // 0.03 when it is full

void main()
{
    float distance = length(cellsFromCenter());
    float slope = cos(distance * 1.9 - time * 5.0) * smoothstep(0.0, 2.0, distance) / (1.0 + distance * 0.07);
    vec3 color = sampleScreen(towardsCenter(uv, slope * _Amp * 2.0));
    result = graded(color * (1.0 + slope * _Amp * 9.0));
}
