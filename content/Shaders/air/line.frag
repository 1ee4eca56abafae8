// A line along which waves run. _Control: length, speed, and the strength in w.
#include "shared/air"

void main()
{
    vec2 at = place();
    float across = 1.0 - min(abs(at.x), 1.0), ends = smoothstep(0.0, 0.06, uv.y) * smoothstep(1.0, 0.94, uv.y);
    float wave = sin((uv.y * _Control.x * 12.0 - _OUT_TIME * _Control.y * 2.0) * 6.283) * 0.3, lens = sin(at.x * 3.1416) * 0.7;
    bend(onScreen(vec2(1, 0), at) * (wave - lens) * across * across * (3.0 - 2.0 * across) * ends * _Control.w * 0.065);
}
