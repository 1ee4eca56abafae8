// Skin and cloth. The light of the place is given the direction of a street lamp overhead, so that eye sockets, ribs and
// folds have shadows wherever a body stands; a cold rim lifts it off the street behind.
#include "shared/moving"

// What is far redder than it is green is blood, and blood is wet.
float wetness(vec3 color) { return smoothstep(6.0, 14.0, color.r / (color.g + 1e-3)); }

vec3 bodySurface()
{
    vec3 color = baseColor().rgb, n = relief(normal), toEye = normalize(eye - place);
    vec3 toLamp = normalize(vec3(0.6 * toEye.z, 0.75, -0.6 * toEye.x) + 0.75 * toEye);
    float lit = max(dot(n, toLamp), 0.0), edge = 1.0 - clamp(dot(n, toEye), 0.0, 1.0);
    edge *= edge;

    vec3 sunlight = sun * sunShare() * max(dot(n, sunDirection), 0.0);
    vec3 light = surroundings * (vec3(0.45, 0.53, 0.64) + 2.7 * lit * lit + sunlight) + pointLights(n);

    float wet = wetness(color), mirrored = max(dot(n, normalize(toLamp + toEye)), 0.0);
    float glint = mirrored / mix(14.0 - 13.0 * mirrored, 110.0 - 109.0 * mirrored, wet);
    vec3 sheen = surroundings * glint * glint * mix(color.g * 0.5, 0.45, wet);
    vec3 rim = (skyLight + 0.2) * edge * edge * (n.y * 0.45 + 0.75) * sqrt(color);
    return flashed(color * light + sheen + rim, color) + emission();
}
