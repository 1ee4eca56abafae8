// What every full-screen pass starts from: the level's picture, brought to the size of the window.
#pragma vertex cover
#pragma cull off
#pragma depth off
#include "shared/scene"

in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;

vec3 tap(vec2 at) { return textureLod(_MainTex, at, 0.0).rgb; }

// From the middle of the picture, in halves of its height.
vec2 fromCenter(vec2 at)
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    return (at - 0.5) * vec2(2.0 * size.x / size.y, 2.0);
}

float noise(vec2 pixel) { return fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715)))); }

// Without multisampling: finds which way an edge runs, and blurs along it. Elsewhere it sharpens what scaling has softened.
vec3 picture(vec2 at)
{
    vec3 middle = tap(at);
#ifdef FINE
    return middle;
#else
    vec2 texel = 1.0 / vec2(textureSize(_MainTex, 0));
    vec4 around = vec4(luminance(tap(at + texel * vec2(-0.5, -0.5))), luminance(tap(at + texel * vec2(0.5, -0.5))),
        luminance(tap(at + texel * vec2(-0.5, 0.5))), luminance(tap(at + texel * vec2(0.5, 0.5))));
    vec2 along = vec2(around.z + around.w - around.x - around.y, around.x + around.z - around.y - around.w);
    vec2 size = abs(along);
    along = clamp(along / (min(size.x, size.y) + 0.2 * max(size.x, size.y) + 0.004), -3.0, 3.0) * texel * 0.4;
    vec3 smoothed = (tap(at - along) + tap(at + along)) * 0.4 + middle * 0.2;

    float detail = clamp(luminance(middle) - dot(around, vec4(0.25)), -0.03, 0.03);
    return mix(middle + detail * 0.5, smoothed, smoothstep(0.04, 0.12, max(size.x, size.y)));
#endif
}

// A little more contrast; darker corners draw the eye to the middle; a trace of noise keeps the fog free of bands.
vec4 finished(vec3 color)
{
    color = clamp(color, 0.0, 1.0);
    color = mix(color, color * color * (3.0 - 2.0 * color), 0.22) * 1.04;
    vec2 off = uv - 0.5;
    float corner = dot(off, off);
    return vec4(color * (1.0 - 1.1 * corner * corner - 0.12 * corner) + (noise(gl_FragCoord.xy) - 0.5) / 255.0, 1);
}
