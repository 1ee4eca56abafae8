// A rim glow that is visible through walls.
#pragma blend add
#pragma depth off
#include "shared/surface"
#include "shared/lost"

uniform vec4 _RimColor = vec4(1);

void main()
{
    if (isGone()) discard;
    float fresnel = 1.0 - abs(dot(normalize(normal), normalize(cameraPosition - worldPosition)));
    result = vec4(_RimColor.rgb, _RimColor.a * (0.12 + fresnel * fresnel));
}
