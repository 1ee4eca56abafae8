// Props.
#include "shared/dynamic"

void main() { result = vec4(applyFog(shadeDynamic(baseColor().rgb, 0.0)), 1); }
