// The weapon in hand and the arms: too near for fog.
#include "shared/moving"

// Flat light would let the weapon melt into the street, so a lamp that only it sees shines from above and from its left.
// Metal takes little of that light but its gleam: dark flanks and bright lines are what tell it from plastic.
float keyLight()
{
    vec3 n = normalize(normal), toEye = normalize(eye - place), up = vec3(0, 1, 0);
    vec3 toLamp = normalize(up + 0.7 * cross(up, toEye) + 0.3 * toEye);
    float lit = max(dot(n, toLamp), 0.0), metal = _Metal;
#ifdef HAS_SurfaceMap
    metal *= texture(_SurfaceMap, uv).b;
#endif
    float aligned = max(dot(n, normalize(toLamp + toEye)), 0.0);
    float gleam = aligned / (70.0 - 69.0 * aligned);
    return mix(0.85 + 1.4 * lit * lit * lit, 0.6 + 0.8 * lit * lit + gleam * (1.2 + 6.0 * gleam), metal);
}

void main() { result = vec4(develop(movingSurface(baseColor().rgb, 0.4) * keyLight()), 1); }
