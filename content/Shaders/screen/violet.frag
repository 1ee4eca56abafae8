// Heartbeats that leave a ghost behind, in violet.
#include "shared/rings"

uniform vec4 _Command = vec4(0);   // ring radius, tint from 0 to 0.4, blur
uniform float _PTime = 0;

void main()
{
    float distance = length(cellsFromCenter()), tint = _Command.y * 2.4;
    float wave = ring(distance, _Command.x, 3.0) * smoothstep(15.0, 11.0, _Command.x);
    vec2 sway = vec2(sin(_PTime * 1.6), cos(_PTime * 1.2) * 0.6) * (0.006 + _Command.z) * tint;
    vec3 color = sampleScreen(towardsCenter(uv, wave * 0.02));
    vec3 ghost = sampleScreen(towardsCenter(uv, 0.035 * tint) + sway);
    color = mix(color, max(color, ghost) * vec3(0.9, 0.62, 1.15), clamp(tint, 0.0, 1.0) * 0.8);
    float rim = smoothstep(5.0, 15.0, distance);
    result = graded(color + (wave * 0.1 + rim * tint * 0.16) * vec3(0.55, 0.2, 0.9));
}
