#pragma vertex unlit
#include "shared/textured"
