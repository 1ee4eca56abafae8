// Hot air rises over a fire. _Control: 1 / the height of the view at its distance, strength by distance, and the fade in w.
#include "shared/air"

const float Reach = 0.22;   // in units of the level

void main()
{
    vec2 at = place() * vec2(4.5, 4.0), rise = vec2(0, _OUT_TIME * 3.4);
    float first = clouds(at * 1.1 + rise) + 0.5 * clouds(at * 2.3 + rise * 1.9 + 7.0) - 0.75;
    float second = clouds(at * 1.3 + rise * 1.2 + 31.0) + 0.5 * clouds(at * 2.7 + rise * 2.1 + 53.0) - 0.75;
    float within = smoothstep(1.0, 0.25, abs(place().x)) * smoothstep(0.0, 0.55, uv.y) * smoothstep(1.0, 0.8, uv.y);
    bend(vec2(first, second * 0.6) * Reach * _Control.x * _Control.y * _Control.w * within);
}
