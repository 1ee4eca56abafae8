// Post-process anti-aliasing in place of MSAA: blurs along edges, and sharpens everything else ahead of the upscale.
#include "shared/screen"

vec3 fetch(ivec2 texel) { return texelFetch(_MainTex, clamp(texel, ivec2(0), textureSize(_MainTex, 0) - 1), 0).rgb; }

void main()
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    ivec2 texel = ivec2(uv * size);
    vec3 center = fetch(texel);

    // Unfiltered: in software, a filtered sample costs several times as much.
    vec3 left = fetch(texel - ivec2(1, 0)), right = fetch(texel + ivec2(1, 0));
    vec3 below = fetch(texel - ivec2(0, 1)), above = fetch(texel + ivec2(0, 1));
    vec3 beside = left + right, vertical = below + above;

    // Where the image changes from left to right, an edge runs upwards, and its neighbours are those above and below.
    vec2 contrast = abs(vec2(luminance(above - below), luminance(right - left)));
    float least = min(contrast.x, contrast.y), most = max(contrast.x, contrast.y);
    vec2 blur = min(contrast / (least + 0.2 * most + 0.004) * 0.16, 0.4);
    vec3 smoothed = center * (1.0 - 2.0 * (blur.x + blur.y)) + beside * blur.x + vertical * blur.y;

    float detail = clamp(luminance(center - (beside + vertical) * 0.25), -0.04, 0.04);
    vec3 color = mix(center + detail * 0.45, smoothed, smoothstep(0.04, 0.12, most));
#ifdef HAS_Graded
    result = graded(color);
#else
    result = vec4(color, 1);
#endif
}
