#pragma cull off
#include "shared/body"
#include "shared/mask"

void main()
{
    vec3 light = withInside(bodySurface());
    applyMask();
    result = vec4(seenThroughFog(light), 1);
}
