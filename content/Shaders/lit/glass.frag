#pragma blend alpha
#include "shared/dynamic"

void main()
{
    vec4 base = baseColor();
    result = vec4(applyFog(shadeDynamic(base.rgb, 0.0)), base.a);
}
