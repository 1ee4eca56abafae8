#include "vertex/placement"

uniform vec4 _BaseColor = vec4(1);

out vec3 place;
out vec3 normal;
out vec2 uv;
out vec2 lightMapUv;
out vec4 paint;
out vec4 haze;
out vec3 surroundings;
flat out vec2 flashAndDissolve;

void main()
{
    Placement at = placed();
    place = at.position;
    normal = at.normal;
    uv = vertexUv;
    lightMapUv = vertexLightMapUv;
    paint = vertexColor * _BaseColor * vec4(toLinear(at.tint.rgb), at.tint.a);
    surroundings = mix(at.light, vec3(luminance(at.light)), 0.25) * clamp(1.0 + 1.6 * dot(normal, at.lean), 0.55, 1.7);
    surroundings *= mix(0.35, 1.0, sqrt(clamp((place.y - groundHeight) / 2.2, 0.0, 1.0)));
    flashAndDissolve = at.flashAndDissolve;
    gl_Position = worldToClip * vec4(place, 1);
    haze = vec4(fogSeen(normalize(place - eye)), gl_Position.w * 1.08);
}
