#pragma cull off
#include "shared/body"
#include "shared/mask"
#include "shared/dissolve"

void main()
{
    vec3 light = dissolved(withInside(bodySurface()));
    applyMask();
    result = vec4(seenThroughFog(light), 1);
}
