#pragma blend add
#include "shared/effect"
