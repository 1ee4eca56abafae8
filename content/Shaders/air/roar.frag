// Rings that rush at the eye from the middle, which stays true.
// _Control: how full they are, the fade, and how far they have come.
#include "shared/air"

uniform float _Aspect = 2.4;

void main()
{
    vec2 at = place() * vec2(_Aspect, 1);
    float radius = length(at), ragged = clouds(at * 3.0 + _OUT_TIME) * 0.5;
    float rings = sin((log2(radius + 0.08) * 2.2 - _Control.z + ragged * 0.5) * 6.283);
    float strength = (0.35 + 0.65 * _Control.x) * _Control.y * smoothstep(0.12, 0.8, radius);
    bend(onScreen(at / max(radius, 1e-3), at) * (rings + 0.3 * ragged) * strength * 0.034);
}
