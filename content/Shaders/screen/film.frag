// Old film: coarse grain, scratches and dirt.
#include "shared/screen"

uniform float _Amp = 0;
uniform vec4 _Control = vec4(0, 0, 0.15, 1);   // two random numbers, and the strength of the grain

void main()
{
    vec3 color = sampleScreen(uv);
    float light = luminance(color);
    color = mix(color, light * vec3(1.12, 1.0, 0.8), _Amp * 0.75);

    float grain = random(floor(gl_FragCoord.xy / 3.0) + _Control.xy * 91.0) - 0.5;
    float first = abs(uv.x - _Control.x), second = abs(uv.x - fract(_Control.x * 7.3 + 0.4));
    float scratch = smoothstep(0.0012, 0.0, min(first, second)) * step(0.3, clouds(vec2(uv.y * 9.0, _Control.y * 40.0)));
    vec2 cell = floor(uv * vec2(16, 9));
    float speck = step(0.987, random(cell + _Control.yx)) * smoothstep(0.13, 0.05, length(fract(uv * vec2(16, 9)) - 0.5));
    result = graded(color * (1.0 + grain * _Control.z * 2.2 * _Amp) + (scratch * 0.3 - speck * 0.5) * _Amp);
}
