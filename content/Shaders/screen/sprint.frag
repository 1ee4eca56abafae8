#include "shared/rings"

uniform vec4 _SizeData = vec4(13, 7, 0, 0);   // the centre, in cells
uniform float _Amp = 0;                       // 0.8 at full speed
uniform float _Color = 0;                     // how far the colours have drained

void main()
{
    vec2 at = cellsFromCenter();
    float distance = length(at) / length(_SizeData.xy), rim = smoothstep(0.25, 1.0, distance);
    vec3 color = zoomBlur(uv, rim * _Amp * 0.14);
    color = mix(color, vec3(luminance(color)) * vec3(0.92, 1.0, 1.08), _Color * (0.35 + 0.5 * rim));

    // Streaks: thin sectors, each with a dash that rushes outwards.
    vec2 direction = at / max(length(at), 0.01);
    float sector = floor((direction.x + 2.0) * sign(at.y) * 46.0), seed = random(vec2(sector, 3));
    float dash = fract(distance * 0.7 - time * (1.6 + seed) + seed * 7.0);
    float streak = step(0.78, seed) * smoothstep(0.55, 0.95, dash) * smoothstep(1.0, 0.95, dash);
    result = graded(color + streak * rim * _Amp * 0.34);
}
