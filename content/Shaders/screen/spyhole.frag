#include "shared/screen"

uniform float _Amp = 0;   // 2 when it is full

void main()
{
    float amount = _Amp * 0.5;
    vec2 at = fromCenter(uv);
    float distance = length(at);
    float bend = mix(1.0, 0.42 + 0.85 * distance * distance, amount);
    vec2 middle = vec2(0.5), away = (uv - 0.5) * bend;
    float fringe = 0.03 * distance * amount;
    vec3 color = vec3(sampleScreen(middle + away * (1.0 - fringe)).r, sampleScreen(middle + away).g,
        sampleScreen(middle + away * (1.0 + fringe)).b);
    float hole = smoothstep(0.98, 0.9, distance), edge = smoothstep(0.05, 0.0, abs(distance - 0.93));
    float glint = edge * max(at.y * -0.9 - at.x * 0.4, 0.0);
    result = graded(color * mix(1.0, hole, amount) + glint * 0.35 * amount * vec3(0.8, 0.9, 1.0));
}
