// A full moon with its seas, and the haze round it.
#pragma vertex effect
#pragma blend add
#pragma cull off
#include "shared/clouds"

in vec2 uv;
in vec4 tint;
out vec4 result;

void main()
{
    vec2 offset = uv * 2.0 - 1.0;
    float distance = length(offset), disc = smoothstep(0.62, 0.59, distance), haze = smoothstep(1.0, 0.5, distance);
    float seas = clouds(uv * 9.0) * 0.6 + clouds(uv * 21.0) * 0.4;
    result = vec4(tint.rgb, tint.a * (disc * (0.5 + 0.5 * seas) + haze * haze * 0.3));
}
