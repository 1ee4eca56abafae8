// What is left of a body: a mask cuts out what it has lost, and the rest dissolves in the end.
#pragma cull off
#include "shared/body"
#include "shared/dissolve"
#include "shared/lost"

void main()
{
    // Back faces seen through the hole are the inside of the body.
    vec3 outside = shadeBody(), light = gl_FrontFacing ? outside : ambient * vec3(0.09, 0.006, 0.004);
    light = applyDissolve(light);
    if (isGone()) discard;
    result = vec4(applyFog(light), 1);
}
