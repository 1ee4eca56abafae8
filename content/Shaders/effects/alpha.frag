#pragma blend alpha
#include "shared/effect"
