// Dust and smoke of small quads.
#pragma vertex billboard
#pragma blend alpha
#include "shared/effect"
