// For effects that spread from the centre of the screen. Distances are in cells; the screen is 15 cells high.
#include "shared/screen"

const float HalfHeight = 7.5;

vec2 cellsFromCenter() { return fromCenter(uv) * HalfHeight; }

// 1 on a ring of that radius, falling off to 0 on either side. Small rings are faint.
float ring(float distance, float radius, float width)
{
    float falloff = max(1.0 - abs(distance - radius) / width, 0.0);
    return falloff * falloff * (3.0 - 2.0 * falloff) * min(radius / 4.0, 1.0);
}

vec2 towardsCenter(vec2 at, float amount) { return mix(at, vec2(0.5), amount); }

// Radial blur with four samples. Jitter hides the low sample count.
vec3 zoomBlur(vec2 at, float amount)
{
    if (amount <= 0.0) return sampleScreen(at);
    float jitter = noise(gl_FragCoord.xy);
    vec3 sum = vec3(0);
    for (int i = 0; i < 4; i++) sum += sampleScreen(towardsCenter(at, amount * (float(i) + jitter) / 4.0));
    return sum / 4.0;
}
