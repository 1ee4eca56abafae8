// A glowing outline that shows through walls.
#pragma blend add
#pragma depth off
#include "shared/surface"

uniform vec4 _RimColor = vec4(1);

void main()
{
    float edge = 1.0 - abs(dot(normalize(normal), normalize(eye - place)));
    result = vec4(_RimColor.rgb, _RimColor.a * (0.12 + edge * edge));
}
