#include "shared/screen"

uniform float _Amp = 0;   // 0.1 when it is full

void main()
{
    vec2 aspect = vec2(fromCenter(vec2(1)).x, 1), at = (uv - 0.5) * aspect;
    float jitter = noise(gl_FragCoord.xy), reach = smoothstep(0.08, 0.5, length(at)) * _Amp * 1.5;
    vec3 sum = vec3(0);
    for (int i = 0; i < 4; i++)
    {
        float angle = ((float(i) + jitter) / 4.0 - 0.5) * reach;
        sum += sampleScreen((at + vec2(-at.y, at.x) * angle) / aspect + 0.5);
    }
    result = graded(sum / 4.0);
}
