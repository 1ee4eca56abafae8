// For effects that spread from the middle of the picture. They measure in cells, of which the picture is 15 high.
#include "shared/screen"

const float HalfHeight = 7.5;

vec2 cellsFromCenter() { return fromCenter(uv) * HalfHeight; }

// 1 on a ring of that radius, falling to 0 on either side. A ring that has just been born is faint.
float ring(float distance, float radius, float width)
{
    float near = max(1.0 - abs(distance - radius) / width, 0.0);
    return near * near * (3.0 - 2.0 * near) * min(radius / 4.0, 1.0);
}

vec2 towardsCenter(vec2 at, float share) { return mix(at, vec2(0.5), share); }

// Smeared towards the middle by that share of the way. Noise hides how few the looks are.
vec3 zoomBlurred(vec2 at, float share)
{
    float jitter = noise(gl_FragCoord.xy);
    vec3 sum = vec3(0);
    for (int i = 0; i < 4; i++) sum += picture(towardsCenter(at, share * (float(i) + jitter) / 4.0));
    return sum / 4.0;
}
