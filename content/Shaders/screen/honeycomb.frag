#include "shared/rings"

uniform float _Amp = 0;
uniform float _ColorB = 1.1;      // inner radius of the rim; 1 reaches the corners
uniform float _WaveSize = 34;     // the wave's radius, in cells
uniform float _DistortSize = 2;   // the wave's width
uniform float _Shine = 0;         // position of the highlight on the rim
uniform vec3 _Tint = vec3(1);

// 0 in the middle of a hexagon, 1 on its edge.
float towardsEdge(vec2 point)
{
    const vec2 Period = vec2(1, 1.732);
    vec2 a = mod(point, Period) - Period * 0.5, b = mod(point - Period * 0.5, Period) - Period * 0.5;
    vec2 offset = abs(dot(a, a) < dot(b, b) ? a : b);
    return 2.0 * max(offset.x, dot(offset, vec2(0.5, 0.866)));
}

void main()
{
    vec2 cells = cellsFromCenter();
    float wave = ring(length(cells), _WaveSize, 1.0 + _DistortSize) * (1.0 - smoothstep(15.0, 20.0, _WaveSize));
    float outwards = length(uv - 0.5) * 1.414;
    float rim = smoothstep(_ColorB + 0.05, _ColorB + 0.55, outwards) * _Amp;
    float edge = smoothstep(0.88, 0.99, towardsEdge(cells / 1.1));
    float highlight = max(1.0 - abs(uv.x * 0.7 + uv.y * 0.3 - _Shine) * 5.0, 0.0);

    float glow = rim * (0.1 + edge * (0.3 + 0.5 * highlight + wave)) + wave * edge * 0.2 * outwards;
    result = graded(sampleScreen(towardsCenter(uv, wave * 0.01)) + _Tint * glow);
}
