// Particles, trails and flashes are small enough to take their fog at the corners. They fade in it rather than turn grey.
#include "vertex/placement"

uniform vec4 _TintColor = vec4(0.5);   // grey leaves the picture as it is
uniform float _FadesWithin = 0.0;      // of the eye, for what would otherwise fly into the player's face

out vec2 uv;
out vec4 paint;
out float height;

void main()
{
    Placement at = placed();
    uv = vertexUv;
    height = at.position.y;
    paint = vertexColor * at.tint * _TintColor * 2.0;
    float away = distance(at.position, eye);
    paint.a = min(paint.a, 1.0) * clarity(away * 0.7);
    if (_FadesWithin > 0.0) paint.a *= smoothstep(0.5 * _FadesWithin, _FadesWithin, away);
    gl_Position = worldToClip * vec4(at.position, 1);
}
