// The weapon in hand and the arms: too near for fog.
#include "shared/moving"

void main() { result = vec4(develop(movingSurface(baseColor().rgb, 0.4)), 1); }
