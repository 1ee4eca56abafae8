#include "shared/screen"

uniform float _Step = 0;   // from 0 to 0.75, in four steps

void main()
{
    float blocks = mix(24.0, 160.0, _Step), row = floor(uv.y * blocks);
    float shift = (random(vec2(row, _Step * 8.0)) - 0.5) * (0.5 - 0.5 * _Step);
    vec3 color = sampleScreen(vec2(fract(uv.x + shift), uv.y));
    float snow = random(floor(gl_FragCoord.xy / 4.0) + _Step * 31.0);
    result = graded(mix(vec3(snow) * 0.75, color, 0.25 + _Step * 0.7) * vec3(0.35, 1.0, 0.45));
}
