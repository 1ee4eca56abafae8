#pragma vertex unlit
#pragma blend add
#include "shared/textured"
