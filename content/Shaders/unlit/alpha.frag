#pragma vertex unlit
#pragma blend alpha
#include "shared/painted"
