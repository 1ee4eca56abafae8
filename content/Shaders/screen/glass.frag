// A rim of curved glass, over which a gleam wanders.
#include "shared/screen"

uniform float _Amp = 0;
uniform float _ColorB = 1.1;   // where the rim begins; 1 is the corner
uniform float _Shine = 0;      // where the gleam is
uniform vec3 _Tint = vec3(0.3, 0.62, 1);

void main()
{
    vec2 at = uv - 0.5;
    float distance = length(at) * 1.414, rim = smoothstep(_ColorB - 0.05, _ColorB + 0.5, distance) * _Amp;
    vec3 color = sampleScreen(0.5 + at * (1.0 - rim * 0.22));
    float gleam = smoothstep(0.16, 0.0, abs(uv.x * 0.8 + uv.y * 0.35 - _Shine * 1.1));
    float edge = smoothstep(0.03, 0.0, abs(distance - _ColorB - 0.06)) * _Amp * 0.25;
    result = graded(color * (1.0 - 0.3 * rim) + _Tint * (rim * (0.24 + 0.55 * gleam) + edge));
}
