#include "shared/screen"

uniform float _Number = 1024;   // blocks across

void main()
{
    vec2 blocks = vec2(_Number, max(1.0, round(_Number / fromCenter(vec2(1)).x)));
    vec2 within = fract(uv * blocks);
    float gap = min(min(within.x, within.y), min(1.0 - within.x, 1.0 - within.y));
    float seam = smoothstep(0.0, 0.06, gap);
    result = graded(sampleScreen((floor(uv * blocks) + 0.5) / blocks) * mix(1.0, 0.82 + 0.18 * seam, step(_Number, 160.0)));
}
