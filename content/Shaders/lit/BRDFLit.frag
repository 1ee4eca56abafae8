// The weapon in hand and the arms: too near for fog.
#include "shared/moving"

// Flat light would let the weapon melt into the street, so a lamp that only it sees shines from above and from its left.
float keyLight()
{
    vec3 toEye = normalize(eye - place), up = vec3(0, 1, 0);
    float lit = max(dot(normalize(normal), normalize(up + 0.7 * cross(up, toEye) + 0.3 * toEye)), 0.0);
    return 0.8 + 1.9 * lit * lit * lit;
}

void main() { result = vec4(develop(movingSurface(baseColor().rgb, 0.4) * keyLight()), 1); }
