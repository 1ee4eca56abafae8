#include "shared/rings"

uniform vec4 _Amp = vec4(0.2, 0, 0, 1);      // x: strength, 0.2 is full
uniform vec4 _Radius = vec4(6, 0, 0.05, 1);  // x: radius of the clear centre, in cells

void main()
{
    float outside = smoothstep(_Radius.x * 0.75, _Radius.x * 1.5, length(cellsFromCenter())) * _Amp.x / 0.2;
    result = graded(zoomBlur(uv, outside * 0.05) * (1.0 - 0.45 * outside));
}
