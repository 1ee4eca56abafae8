// A swirl that draws the image into its middle. _Control: how far it turns, and how hard it draws.
#include "shared/air"

void main()
{
    vec2 at = place();
    float radius = length(at), within = smoothstep(1.0, 0.3, radius) * smoothstep(0.0, 0.25, radius);
    vec2 outwards = onScreen(at / max(radius, 1e-3), at), around = vec2(-outwards.y, outwards.x);
    bend((around * _Control.x * (1.0 - 0.5 * radius) + outwards * _Control.y) * within * 0.08);
}
