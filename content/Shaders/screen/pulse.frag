#include "shared/rings"

uniform vec4 _Command = vec4(0);   // ring radius, tint from 0 to 2, blur, 1 once it is steady
uniform float _PTime = 0;
uniform vec3 _Tint = vec3(1);

void main()
{
    float distance = length(cellsFromCenter());
    float wave = ring(distance, _Command.x, 3.0) * (1.0 - 0.6 * _Command.w);
    float rim = smoothstep(3.0, 14.0, distance), strength = _Command.y * 0.5;
    float breath = 0.012 * (1.0 + sin(_PTime * 3.0)) * strength;
    vec3 color = zoomBlur(towardsCenter(uv, wave * 0.025), rim * (_Command.z * 3.0 + breath));

    // Tints everything but the red of blood.
    float red = clamp((color.r - max(color.g, color.b) * 1.6) * 8.0, 0.0, 1.0);
    vec3 cold = luminance(color) * _Tint * (1.2 - 0.35 * rim);
    result = graded(mix(color, cold, strength * 0.8 * (1.0 - red)) + wave * 0.05 * _Tint);
}
