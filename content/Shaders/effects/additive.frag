#pragma vertex effect
#pragma blend add
#include "shared/painted"
