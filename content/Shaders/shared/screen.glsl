// Shared by all full-screen passes. _MainTex is the rendered scene, at any resolution.
#pragma vertex fullscreen
#pragma cull off
#pragma depth off
#include "shared/scene"

in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;

vec3 sampleScreen(vec2 at) { return textureLod(_MainTex, at, 0.0).rgb; }

// Relative to the centre of the screen, in units of half its height.
vec2 fromCenter(vec2 at)
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    return (at - 0.5) * vec2(2.0 * size.x / size.y, 2.0);
}

float random(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453); }

// Soft clouds from 0 to 1, one to a cell.
float clouds(vec2 at)
{
    vec2 cell = floor(at), within = at - cell;
    within *= within * (3.0 - 2.0 * within);
    float upper = mix(random(cell), random(cell + vec2(1, 0)), within.x);
    return mix(upper, mix(random(cell + vec2(0, 1)), random(cell + vec2(1, 1)), within.x), within.y);
}

float noise(vec2 pixel) { return fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715)))); }

// Colour grading: contrast, vignette, and dithering against banding in the fog.
vec4 graded(vec3 color)
{
    color = clamp(color, 0.0, 1.0);
    color = mix(color, color * color * (3.0 - 2.0 * color), 0.22) * 1.04;
    vec2 offset = uv - 0.5;
    float radius = dot(offset, offset);
    float vignette = 1.0 - 1.1 * radius * radius - 0.12 * radius;
    return vec4(color * vignette + (noise(gl_FragCoord.xy) - 0.5) / 255.0, 1);
}
