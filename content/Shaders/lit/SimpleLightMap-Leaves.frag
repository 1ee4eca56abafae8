// Scenery that is cut out by its picture: foliage, wire, torn cloth.
#pragma cull off
#define HAS_Cutoff
#include "shared/baked"

void main() { result = vec4(bakedSurface().rgb, 1); }
