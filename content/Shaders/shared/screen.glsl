// Shared by all full-screen passes. _MainTex is the rendered scene, at any resolution.
#pragma vertex fullscreen
#pragma cull off
#pragma depth off
#include "shared/scene"
#include "shared/clouds"
#include "shared/bend"

in vec2 uv;
out vec4 result;
uniform sampler2D _MainTex;
uniform sampler2D _AirEffectTex;   // how the air bends, while anything in view does so

vec3 sampleScreen(vec2 at)
{
#ifdef HAS_AirEffectTex
    vec2 size = vec2(textureSize(_MainTex, 0)), bend = decodeBend(textureLod(_AirEffectTex, at, 0.0).rgb);
    float glint = 1.0 + (bend.x - bend.y) * AirGlint;
    return textureLod(_MainTex, at + bend * vec2(size.y / size.x, 1), 0.0).rgb * glint;
#else
    return textureLod(_MainTex, at, 0.0).rgb;
#endif
}

// Relative to the centre of the screen, in units of half its height.
vec2 fromCenter(vec2 at)
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    return (at - 0.5) * vec2(2.0 * size.x / size.y, 2.0);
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
