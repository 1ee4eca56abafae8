#pragma blend alpha
#include "shared/moving"

void main()
{
    vec4 base = baseColor();
    result = vec4(seenThroughFog(movingSurface(base.rgb, 0.0)), base.a);
}
