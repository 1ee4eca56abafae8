#pragma cull off
#include "shared/moving"
#include "shared/mask"
#include "shared/dissolve"

void main()
{
    vec3 light = dissolved(withInside(movingSurface(baseColor().rgb, 1.0)));
    applyMask();
    result = vec4(seenThroughFog(light), 1);
}
