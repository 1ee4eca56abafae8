#include "vertex/placement"

uniform float _Lowest = -90;   // degrees above the horizon of the panorama's bottom row

out vec2 uv;
out vec4 haze;

void main()
{
    vec3 direction = placed().position;
    uv = vec2(vertexUv.x, vertexUv.y * 180.0 / (90.0 - _Lowest));

    // Towards the horizon the sky sinks into the same fog as the far houses.
    haze = vec4(develop(fogSeen(direction)), fogDensity > 0.0 ? 1.0 - smoothstep(-0.02, 0.2, direction.y) : 0.0);
    vec4 clip = worldToClip * vec4(direction, 0);
    gl_Position = vec4(clip.xy, clip.w * 0.999999, clip.w);
}
