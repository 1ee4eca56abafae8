#include "vertex/transform"

uniform float _Bottom = -90;   // elevation of the panorama's bottom row, in degrees

out vec2 uv;
out vec4 fogColor;
out float light;

void main()
{
    vec3 direction = transformed().position;
    uv = vec2(vertexUv.x, vertexUv.y * 180.0 / (90.0 - _Bottom));

    // Near the horizon the sky blends into the fog, like distant geometry.
    fogColor = vec4(toneMap(fogTowards(direction)), fogDensity > 0.0 ? 1.0 - smoothstep(-0.02, 0.2, direction.y) : 0.0);
    light = remainingLight(cameraPosition + direction * 1000.0);
    vec4 clip = worldToClip * vec4(direction, 0);
    gl_Position = vec4(clip.xy, clip.w * 0.999999, clip.w);
}
