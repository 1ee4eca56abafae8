#pragma cull off
#include "shared/moving"
#include "shared/mask"

void main()
{
    vec3 light = withInside(movingSurface(baseColor().rgb, 1.0));
    applyMask();
    result = vec4(seenThroughFog(light), 1);
}
