// Grey, but for the reds.
#include "shared/screen"

uniform float _Amp = 0;

void main()
{
    vec3 color = sampleScreen(uv);
    float red = clamp((color.r - max(color.g, color.b) * 1.25) * 7.0, 0.0, 1.0);
    vec3 grey = vec3(smoothstep(0.0, 0.85, luminance(color)));
    result = graded(mix(color, mix(grey, color * vec3(1.35, 0.6, 0.6), red), _Amp));
}
