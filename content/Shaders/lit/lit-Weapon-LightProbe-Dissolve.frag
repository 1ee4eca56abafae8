#include "shared/dynamic"
#include "shared/dissolve"

void main() { result = vec4(applyFog(applyDissolve(shadeDynamic(baseColor().rgb, 0.0))), 1); }
