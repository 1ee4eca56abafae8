#include "shared/screen"

uniform sampler2D _LutTex;   // 16 slices of 16 x 16, from no blue to full blue
uniform float _percent = 0;

vec3 lookUp(vec3 color)
{
    const float Steps = 15.0;
    float blue = color.b * Steps, slice = floor(blue);
    vec2 within = vec2(color.r * Steps + 0.5, color.g * Steps + 0.5) / vec2(256, 16);
    vec3 lower = textureLod(_LutTex, within + vec2(slice / 16.0, 0), 0.0).rgb;
    return mix(lower, textureLod(_LutTex, within + vec2(min(slice + 1.0, Steps) / 16.0, 0), 0.0).rgb, blue - slice);
}

void main()
{
    vec3 color = clamp(sampleScreen(uv), 0.0, 1.0);
    result = graded(mix(color, lookUp(color), _percent));
}
