// Alpha-tested static geometry: foliage, wire, torn cloth.
#pragma cull off
#define HAS_Cutoff
#include "shared/baked"

void main() { result = vec4(shadeBaked().rgb, 1); }
