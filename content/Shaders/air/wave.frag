// A shock wave. _Control: y is the radius of its front, w its strength.
#include "shared/air"

void main()
{
    vec2 at = place();
    float radius = length(at), behind = (radius - _Control.y) / 0.16;
    float front = behind * exp(-behind * behind * 2.0) + 0.25 * exp(-behind * behind * 6.0);
    bend(onScreen(at / max(radius, 1e-3), at) * front * _Control.w * 0.12 * smoothstep(1.0, 0.85, radius));
}
