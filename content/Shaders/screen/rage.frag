#include "shared/rings"

uniform vec4 _Amp = vec4(0);   // film grain, blur, ring radius, fade-in
uniform vec4 _Ran = vec4(0);
uniform vec3 _Tint = vec3(1);

void main()
{
    float distance = length(cellsFromCenter()), strength = min(_Amp.x, 1.0) * _Amp.w;
    float wave = ring(distance, _Amp.z, 3.5) * strength;
    float rim = smoothstep(4.0, 15.0, distance);
    vec3 color = zoomBlur(towardsCenter(uv, wave * 0.012), rim * _Amp.y * _Amp.w * 0.7);
    float grain = fract(sin(dot(floor(gl_FragCoord.xy / 2.0) * 0.013 + _Ran.xy, vec2(12.9898, 78.233))) * 43758.5453) - 0.5;
    float calm = 1.0 - 0.8 * smoothstep(0.3, 0.7, dot(color, vec3(0.3, 0.6, 0.1)));   // over a day's sky red would be pink
    color = mix(color, color * _Tint * 1.1 + vec3(0.16, 0.015, 0) * rim * (0.6 + wave), strength * (0.25 + 0.55 * rim) * calm);
    result = graded(color * (1.0 + grain * _Amp.x * (0.06 + 0.16 * rim) * calm));
}
