// Blended static geometry: stains, posters, panes.
#pragma blend alpha
#include "shared/baked"

void main() { result = shadeBaked(); }
