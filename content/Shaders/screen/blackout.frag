#include "shared/screen"

uniform float LightPercent = 1;

void main() { result = graded(sampleScreen(uv)) * vec4(vec3(LightPercent * LightPercent), 1); }
