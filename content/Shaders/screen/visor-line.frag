// A visor switches on: a bright line opens upwards and downwards.
#include "shared/screen"

uniform float _T = 0;     // how far it has opened, up to 0.4
uniform float _Amp = 0.8;   // the glow of its edges

void main()
{
    float away = abs(uv.y - 0.5), open = _T * 1.3;
    vec3 color = sampleScreen(uv) * vec3(0.25, 0.9, 0.35);
    float edge = smoothstep(0.05, 0.0, abs(away - open)) * _Amp * 1.4;
    result = graded(color * step(away, open) + edge * vec3(0.5, 1, 0.6));
}
