// A board that catches the shadow of what hangs before it: a picture's outline, softened and moved by an offset.
#include "shared/dynamic"

uniform sampler2D _ShadowTex;
uniform float _OffsetX = 0;
uniform float _OffsetY = 0;

const vec2 Share = vec2(0.66, 0.465);   // of the board, that the picture takes
const float Softness = 3.0, Darkness = 0.75;

void main()
{
    float shadow = 0.0;
#ifdef HAS_ShadowTex
    vec2 place = (uv - 0.5) / Share + 0.5 - vec2(_OffsetX, _OffsetY);
    place.x = 1.0 - place.x;   // pictures show the weapon's other side
    vec2 edge = smoothstep(0.0, 0.05, place) * smoothstep(1.0, 0.95, place);
    shadow = texture(_ShadowTex, place, Softness).a * edge.x * edge.y * Darkness;
#endif
    result = vec4(toneMap(shadeDynamic(baseColor().rgb * (1.0 - shadow), 0.0)), 1);
}
