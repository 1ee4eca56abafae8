// A ball of light without a texture: a hot core, and fumes that turn round it.
#pragma vertex billboard
#pragma blend add
#pragma cull off
#include "shared/scene"
#include "shared/clouds"

in vec2 uv;
in vec4 tint;
out vec4 result;

uniform float _Amp = 0.0;   // 3 is its full size

void main()
{
    vec2 offset = uv * 2.0 - 1.0;
    float size = 0.35 + 0.2 * _Amp, distance = length(offset) / max(size, 0.01), angle = atan(offset.y, offset.x);
    float fumes = clouds(vec2(angle * 2.0 + time * 3.0, distance * 3.0 - time * 4.0));
    float halo = smoothstep(1.0, 0.1, distance) * (0.35 + 0.65 * fumes), core = smoothstep(0.45, 0.1, distance);
    result = vec4(mix(tint.rgb, vec3(1), core * 0.8), tint.a * (halo + core) * min(_Amp, 1.0));
}
