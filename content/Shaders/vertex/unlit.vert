#include "vertex/placement"

out vec2 uv;
out vec4 paint;

void main()
{
    Placement at = placed();
    uv = vertexUv;
    paint = vertexColor * at.tint;
    gl_Position = worldToClip * vec4(at.position, 1);
}
