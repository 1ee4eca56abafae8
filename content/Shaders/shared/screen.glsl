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

// Smooths stairs along hard edges and sharpens everything else.
vec3 picture(vec2 at)
{
    vec3 middle = tap(at);
#ifdef FINE
    return middle;
#else
    vec2 texel = 1.0 / vec2(textureSize(_MainTex, 0));
    vec3 a = tap(at + texel * vec2(-0.6, -0.3)), b = tap(at + texel * vec2(0.3, -0.6));
    vec3 c = tap(at + texel * vec2(0.6, 0.3)), d = tap(at + texel * vec2(-0.3, 0.6));
    float contrast = max(abs(a.g - c.g), abs(b.g - d.g));
    return mix(middle, (a + b + c + d) * 0.25, mix(-0.9, 0.9, smoothstep(0.04, 0.16, contrast)));
#endif
}

// Darker corners draw the eye to the middle; a trace of noise keeps the fog free of bands.
vec4 finished(vec3 color)
{
    vec2 off = uv - 0.5;
    float corner = dot(off, off);
    return vec4(color * (1.0 - 1.1 * corner * corner - 0.12 * corner) + (noise(gl_FragCoord.xy) - 0.5) / 255.0, 1);
}
