#include "vertex/transform"

out vec2 uv;
out vec4 tint;

void main()
{
    Vertex vertex = transformed();
    uv = vertexUv;
    tint = vertexColor * vertex.tint;
    gl_Position = worldToClip * vec4(vertex.position, 1);
}
