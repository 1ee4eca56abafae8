#pragma vertex unlit
#pragma blend alpha
#include "shared/textured"
