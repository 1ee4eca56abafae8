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

// Eyes adapt: what stands in a headlight does not burn out, and what stands in the dark can still be aimed at.
vec3 adapted(vec3 light)
{
    float level = luminance(light);
    return mix(light, vec3(level), 0.35) * (1.2 + 0.11 / (level + 0.08)) / (1.0 + 0.7 * level);
}

void main()
{
    Placement at = placed();
    place = at.position;
    normal = at.normal;
    uv = vertexUv;
    lightMapUv = vertexLightMapUv;
    paint = vertexColor * _BaseColor * vec4(toLinear(at.tint.rgb), at.tint.a);
    surroundings = adapted(at.light) * clamp(1.0 + 1.6 * dot(normal, at.lean), 0.55, 1.7);
    surroundings *= mix(0.35, 1.0, sqrt(clamp((place.y - groundHeight) / 2.2, 0.0, 1.0)));
    flashAndDissolve = at.flashAndDissolve;
    gl_Position = worldToClip * vec4(place, 1);
    haze = vec4(fogSeen(normalize(place - eye)), gl_Position.w * 1.08);
}
