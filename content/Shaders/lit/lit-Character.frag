#include "shared/body"

void main() { result = vec4(applyFog(shadeBody()), 1); }
