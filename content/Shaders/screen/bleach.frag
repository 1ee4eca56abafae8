// Bleached silver: hard contrast, hardly any colour.
#include "shared/screen"

uniform float _Control = 0;   // 8 when it is full

void main()
{
    float amount = _Control / 8.0;
    vec3 color = sampleScreen(uv);
    float light = luminance(color), grain = random(floor(gl_FragCoord.xy / 2.0)) - 0.5;
    float hard = smoothstep(0.06, 0.52, light + grain * 0.05);
    result = graded(mix(color, mix(vec3(hard), color * 2.0, 0.22) * vec3(0.95, 1.0, 1.06), amount));
}
