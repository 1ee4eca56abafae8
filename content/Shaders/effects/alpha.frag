#pragma vertex effect
#pragma blend alpha
#include "shared/painted"
