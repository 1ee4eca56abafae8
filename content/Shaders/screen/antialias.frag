// Post-process anti-aliasing in place of MSAA: blurs along edges, and sharpens everything else ahead of the upscale.
#include "shared/screen"

void main()
{
    vec3 center = sampleScreen(uv);
    vec2 texel = 1.0 / vec2(textureSize(_MainTex, 0));
    vec4 corners = vec4(
        luminance(sampleScreen(uv + texel * vec2(-0.5, -0.5))), luminance(sampleScreen(uv + texel * vec2(0.5, -0.5))),
        luminance(sampleScreen(uv + texel * vec2(-0.5, 0.5))), luminance(sampleScreen(uv + texel * vec2(0.5, 0.5))));
    vec2 along = vec2(corners.z + corners.w - corners.x - corners.y, corners.x + corners.z - corners.y - corners.w);
    vec2 size = abs(along);
    along = clamp(along / (min(size.x, size.y) + 0.2 * max(size.x, size.y) + 0.004), -3.0, 3.0) * texel * 0.4;
    vec3 smoothed = (sampleScreen(uv - along) + sampleScreen(uv + along)) * 0.4 + center * 0.2;

    float detail = clamp(luminance(center) - dot(corners, vec4(0.25)), -0.03, 0.03);
    result = vec4(mix(center + detail * 0.6, smoothed, smoothstep(0.04, 0.12, max(size.x, size.y))), 1);
}
