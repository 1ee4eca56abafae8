// Heartbeats in amber, and then a still: the edges run out of focus and the frame pales.
#include "shared/rings"

uniform vec4 _Command = vec4(0);   // ring radius, tint, blur, and the still, full at 0.04
uniform float _PTime = 0;

void main()
{
    float distance = length(cellsFromCenter()), still = _Command.w * 25.0, rim = smoothstep(3.0, 13.0, distance);
    float wave = ring(distance, _Command.x, 2.4) * smoothstep(15.0, 11.0, _Command.x);
    vec3 color = zoomBlur(towardsCenter(uv, wave * 0.03), rim * (_Command.z * 4.0 + still * 0.09));
    vec3 amber = luminance(color) * vec3(1.5, 1.02, 0.5);
    color = mix(color, amber, clamp(_Command.y * 0.85 + still * 0.55, 0.0, 0.9));
    color += (random(floor(gl_FragCoord.xy / 2.0) + fract(_PTime) * 9.0) - 0.5) * 0.06 * still;
    result = graded(color + wave * 0.12 * vec3(1.0, 0.6, 0.2) + still * rim * vec3(0.14, 0.1, 0.05));
}
