// Ripples: the vertex colour is the height of the water, and its slopes along x and z. They are so flat that only these count.
#include "vertex/transform"

uniform float _Steepness = 10.0;

out vec3 worldPosition;
out vec3 normal;
out vec2 uv;
out vec4 tint;
out vec4 fogColor;

void main()
{
    worldPosition = transformed().position;
    normal = vec3(-vertexColor.y * _Steepness, 1, -vertexColor.z * _Steepness);
    uv = vertexUv;
    tint = vec4(1);
    gl_Position = worldToClip * vec4(worldPosition, 1);
    fogColor = vec4(fogTowards(normalize(worldPosition - cameraPosition)), gl_Position.w * 1.08);
}
