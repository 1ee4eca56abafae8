#include "shared/baked"

void main() { result = vec4(shadeBaked().rgb, 1); }
