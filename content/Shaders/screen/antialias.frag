// Post-process anti-aliasing in place of MSAA: blurs along edges, and sharpens everything else ahead of the upscale.
#include "shared/screen"

vec3 fetch(ivec2 texel) { return texelFetch(_MainTex, clamp(texel, ivec2(0), textureSize(_MainTex, 0) - 1), 0).rgb; }

void main()
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    ivec2 texel = ivec2(uv * size);
    vec3 center = fetch(texel);

    // Unfiltered: in software, a filtered sample costs several times as much.
    float left = luminance(fetch(texel - ivec2(1, 0))), right = luminance(fetch(texel + ivec2(1, 0)));
    float below = luminance(fetch(texel - ivec2(0, 1))), above = luminance(fetch(texel + ivec2(0, 1)));
    vec2 along = vec2(above - below, left - right);
    vec2 contrast = abs(along);
    along = clamp(along / (min(contrast.x, contrast.y) + 0.2 * max(contrast.x, contrast.y) + 0.004), -3.0, 3.0) * 0.4 / size;
    vec3 smoothed = (sampleScreen(uv - along) + sampleScreen(uv + along)) * 0.4 + center * 0.2;

    float detail = clamp(luminance(center) - (left + right + below + above) * 0.25, -0.04, 0.04);
    vec3 color = mix(center + detail * 0.45, smoothed, smoothstep(0.04, 0.12, max(contrast.x, contrast.y)));
#ifdef HAS_Graded
    result = graded(color);
#else
    result = vec4(color, 1);
#endif
}
