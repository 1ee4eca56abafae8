#include "shared/screen"

void main() { result = vec4(sampleScreen(uv), 1); }
