// A full-screen triangle. Uv (0, 0) is the top left corner.
#include "shared/scene"

layout(location = 0) in vec3 vertexPosition;
out vec2 uv;

void main()
{
    uv = vertexPosition.xy * vec2(0.5, -0.5) + 0.5;
    gl_Position = vec4(vertexPosition.x, vertexPosition.y * upright, 0, 1);
}
