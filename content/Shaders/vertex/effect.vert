// Particles, trails and flashes are small enough to take their fog at the corners. They fade in it rather than turn grey.
#include "vertex/placement"

uniform vec4 _TintColor = vec4(0.5);   // grey leaves the picture as it is

out vec2 uv;
out vec4 paint;
out float height;

void main()
{
    Placement at = placed();
    uv = vertexUv;
    height = at.position.y;
    paint = vertexColor * at.tint * _TintColor * 2.0;
    paint.a = min(paint.a, 1.0) * clarity(distance(at.position, eye) * 0.7);
    gl_Position = worldToClip * vec4(at.position, 1);
}
