#pragma cull off
#include "shared/body"
#include "shared/mask"
#include "shared/dissolve"

void main()
{
    vec3 light = applyDissolve(shadeInside(shadeBody()));
    applyMask();
    result = vec4(applyFog(light), 1);
}
