#include "shared/screen"

uniform float _Amp = 0;   // 0.03 when it is full

void main()
{
    float angle = noise(gl_FragCoord.xy) * 1.571;
    vec2 along = vec2(cos(angle), sin(angle)) * _Amp * 0.42, across = vec2(-along.y, along.x);
    vec2 square = vec2(1.0 / fromCenter(vec2(1)).x, 1);
    vec3 sum = sampleScreen(uv + along * square) + sampleScreen(uv - along * square)
        + sampleScreen(uv + across * square * 0.6) + sampleScreen(uv - across * square * 0.6);
    result = graded(sum / 4.0);
}
