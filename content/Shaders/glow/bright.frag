// A small image of what is bright enough to glow.
#include "shared/screen"

uniform vec4 _FilterColor = vec4(0);   // is taken away from the glow

void main()
{
    vec2 step = 1.0 / vec2(textureSize(_MainTex, 0));
    vec3 light = vec3(0);
    for (int i = 0; i < 4; i++)
    {
        vec3 color = sampleScreen(uv + step * (vec2(i & 1, i >> 1) * 2.0 - 1.0));
        light += color * smoothstep(0.5, 0.85, max(color.r, max(color.g, color.b)));
    }
    result = vec4(light / 4.0 * (1.0 - _FilterColor.rgb), 1);
}
