// Sight through a damaged device: one colour, lines, a torn band, and colours that part when it is hit.
#include "shared/torn"

uniform float _Control = 0;
uniform float _Full = 1;                  // the value of _Control at full strength
uniform float _Split = 1;                 // scales _DiffControl
uniform float _Amp = 0;                   // 0.02 when the lines are full
uniform vec4 _DiffControl = vec4(0);      // x, y: shake; z, w: the parted colour. No shake while x is 0
uniform float _ComesIn = 0;               // 1: with the lines
uniform float _PTime = 0;
uniform vec3 _Tint = vec3(0.28, 1.2, 0.4);

void main()
{
    float amount = clamp(_Control / _Full, 0.0, 1.0) * mix(1.0, smoothstep(0.0, 0.006, _Amp), _ComesIn), band = tornBands();
    vec4 shake = _DiffControl.x == 0.0 ? vec4(0) : _DiffControl * vec4(0.3, 0.3, _Split, _Split);
    vec2 at = uv + (shake.xy + vec2(band * 0.06, 0)) * amount;
    vec3 color = sampleScreen(at);
    vec3 parted = sampleScreen(at + clamp(shake.zw * 0.5, -0.03, 0.03) + vec2(0.003 * amount, 0));

    float light = luminance(vec3(parted.r, color.g, parted.b));
    float lines = sin(uv.y * 700.0 + _PTime * 12.0) * _Amp * 3.0;
    float sweep = smoothstep(0.06, 0.0, abs(fract(_PTime * 0.22) * 1.2 - 0.1 - uv.y)) * 0.07;
    vec3 seen = (_Tint * light * (0.5 + light) + light * light * light * 0.7) * (1.0 + lines) + _Tint * (sweep + band * 0.1);
    seen += vec3(parted.r - color.r, 0, parted.b - color.b) * 0.6;
    result = graded(mix(sampleScreen(uv), seen, amount));
}
