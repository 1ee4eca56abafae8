#include "shared/screen"

uniform float _T = 0;         // the flash
uniform float _Light = 0.7;   // how bright the image has become

void main()
{
    vec3 color = vec3(luminance(sampleScreen(uv))) * vec3(0.3, 1.25, 0.42) * _Light;
    result = graded(color + _T * vec3(0.45, 0.8, 0.5) * (1.1 - length(uv - 0.5)));
}
