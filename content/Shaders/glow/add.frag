#pragma blend add
#include "shared/screen"

uniform float _GlowMultiplier = 1;

void main() { result = vec4(sampleScreen(uv) * _GlowMultiplier, 1); }
