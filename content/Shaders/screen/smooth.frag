// Stands in for multisampling: finds which way an edge runs, and blurs along it. Elsewhere it sharpens what scaling will soften.
#include "shared/screen"

void main()
{
    vec3 middle = picture(uv);
    vec2 texel = 1.0 / vec2(textureSize(_MainTex, 0));
    vec4 around = vec4(
        luminance(picture(uv + texel * vec2(-0.5, -0.5))), luminance(picture(uv + texel * vec2(0.5, -0.5))),
        luminance(picture(uv + texel * vec2(-0.5, 0.5))), luminance(picture(uv + texel * vec2(0.5, 0.5))));
    vec2 along = vec2(around.z + around.w - around.x - around.y, around.x + around.z - around.y - around.w);
    vec2 size = abs(along);
    along = clamp(along / (min(size.x, size.y) + 0.2 * max(size.x, size.y) + 0.004), -3.0, 3.0) * texel * 0.4;
    vec3 smoothed = (picture(uv - along) + picture(uv + along)) * 0.4 + middle * 0.2;

    float detail = clamp(luminance(middle) - dot(around, vec4(0.25)), -0.03, 0.03);
    result = vec4(mix(middle + detail * 0.6, smoothed, smoothstep(0.04, 0.12, max(size.x, size.y))), 1);
}
