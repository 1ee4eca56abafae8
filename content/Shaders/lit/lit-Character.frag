#include "shared/moving"

void main() { result = vec4(seenThroughFog(movingSurface(baseColor().rgb, 1.0)), 1); }
