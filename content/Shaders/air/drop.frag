// A lens for each particle: spittle, streaks, and puffs of warm air.
#include "shared/air"

uniform float _Bend = 0.04;
uniform float _Ragged = 0.0;

void main()
{
    vec2 at = place();
    float inside = max(1.0 - dot(at, at), 0.0), swirl = (clouds(at * 2.5 + tint.xy * 9.0) - 0.5) * _Ragged;
    bend(onScreen(-at + vec2(swirl, -swirl), at) * inside * tint.a * _Bend);
}
