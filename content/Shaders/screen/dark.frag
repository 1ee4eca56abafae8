#include "shared/screen"

uniform float _Amp = 1;   // 1 leaves the image unchanged

void main()
{
    vec3 color = sampleScreen(uv);
    result = graded(mix(vec3(luminance(color)), color, 0.4 + 0.6 * _Amp) * (0.35 + 0.65 * _Amp));
}
