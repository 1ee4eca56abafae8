#include "vertex/transform"

uniform vec4 _BaseColor = vec4(1);

out vec3 worldPosition;
out vec3 normal;
out vec2 uv;
out vec2 lightMapUv;
out vec4 tint;
out vec4 fogColor;
out vec3 ambient;
flat out vec2 flashAndDissolve;

// Compresses the range of the ambient light: no burn-out in a headlight, and targets stay visible in the dark.
vec3 compressed(vec3 light)
{
    float level = luminance(light);
    return mix(light, vec3(level), 0.35) * (1.2 + 0.11 / (level + 0.08)) / (1.0 + 0.7 * level);
}

void main()
{
    Vertex vertex = transformed();
    worldPosition = vertex.position;
    normal = vertex.normal;
    uv = vertexUv;
    lightMapUv = vertexLightMapUv;
    tint = vertexColor * _BaseColor * vec4(toLinear(vertex.tint.rgb), vertex.tint.a);
    ambient = compressed(vertex.ambient) * clamp(1.0 + 1.6 * dot(normal, vertex.gradient), 0.55, 1.7);
    ambient *= mix(0.35, 1.0, sqrt(clamp((worldPosition.y - groundHeight) / 2.2, 0.0, 1.0)));
    flashAndDissolve = vertex.flashAndDissolve;
    gl_Position = worldToClip * vec4(worldPosition, 1);
    fogColor = vec4(fogTowards(normalize(worldPosition - cameraPosition)), gl_Position.w * 1.08);
#ifdef SKINNED
    // On such small triangles, fog and darkness can be interpolated.
    float clear = fogTransmittance(fogColor.a), remaining = remainingLight(worldPosition);
    fogColor = vec4(fogColor.rgb * (1.0 - clear), clear) * remaining * remaining;
#endif
}
