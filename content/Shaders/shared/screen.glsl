// What every full-screen pass starts from: the level's picture, at whatever size is being drawn.
#pragma vertex cover
#pragma cull off
#pragma depth off
#include "shared/scene"

in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;

vec3 picture(vec2 at) { return textureLod(_MainTex, at, 0.0).rgb; }

// From the middle of the picture, in halves of its height.
vec2 fromCenter(vec2 at)
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    return (at - 0.5) * vec2(2.0 * size.x / size.y, 2.0);
}

float noise(vec2 pixel) { return fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715)))); }

// A little more contrast; darker corners draw the eye to the middle; a trace of noise keeps the fog free of bands.
vec4 finished(vec3 color)
{
    color = clamp(color, 0.0, 1.0);
    color = mix(color, color * color * (3.0 - 2.0 * color), 0.22) * 1.04;
    vec2 off = uv - 0.5;
    float corner = dot(off, off);
    return vec4(color * (1.0 - 1.1 * corner * corner - 0.12 * corner) + (noise(gl_FragCoord.xy) - 0.5) / 255.0, 1);
}
