#pragma vertex unlit
#include "shared/painted"
