// The air that a sprint tears along: streaks away from the middle. _Control: y is the strength, z how far they have come.
#include "shared/air"

uniform float _Aspect = 2.4;

void main()
{
    vec2 at = place() * vec2(_Aspect, 1);
    float radius = length(at), angle = atan(at.y, at.x);
    float streaks = clouds(vec2(angle * 14.0, log2(radius + 0.1) * 2.0 - _Control.z * 0.25)) - 0.35;
    bend(onScreen(at / max(radius, 1e-3), at) * streaks * _Control.y * smoothstep(0.2, 0.9, radius) * 0.07);
}
