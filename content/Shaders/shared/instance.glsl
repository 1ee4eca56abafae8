// What each dynamic object has of its own: ambient light from the probes, a hit flash, and how far it has dissolved.
#include "shared/surface"

in vec3 ambient;
flat in vec2 flashAndDissolve;

// A hit flash also adds light of its own, so that it shows in the dark.
vec3 applyFlash(vec3 lit, vec3 color)
{
    float flash = flashAndDissolve.x;
    return lit * flash * flash + color * max(flash - 1.0, 0.0);
}
