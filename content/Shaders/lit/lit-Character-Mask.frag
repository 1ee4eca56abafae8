#pragma cull off
#include "shared/body"
#include "shared/mask"

void main()
{
    vec3 light = shadeInside(shadeBody());
    applyMask();
    result = vec4(applyFog(light), 1);
}
