#include "shared/remains"
