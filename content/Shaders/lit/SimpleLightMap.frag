#include "shared/baked"

void main() { result = vec4(bakedSurface().rgb, 1); }
