// Props.
#include "shared/moving"

void main() { result = vec4(seenThroughFog(movingSurface(baseColor().rgb, 0.0)), 1); }
