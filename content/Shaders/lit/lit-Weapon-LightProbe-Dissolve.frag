#include "shared/moving"
#include "shared/dissolve"

void main() { result = vec4(seenThroughFog(dissolved(movingSurface(baseColor().rgb, 0.0))), 1); }
