// Scenery that is laid over other scenery: stains, posters, panes.
#pragma blend alpha
#include "shared/baked"

void main() { result = bakedSurface(); }
