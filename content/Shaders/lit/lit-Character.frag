#include "shared/body"

void main() { result = vec4(seenThroughFog(bodySurface()), 1); }
