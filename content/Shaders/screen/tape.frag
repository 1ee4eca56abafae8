// A surveillance tape: scan lines, a rolling bar, colours that bleed to the right.
#include "shared/screen"

uniform float _Amp = 0;
uniform float _Darkness = 0.5;
uniform float _Luminance = 0.8;
uniform float _PTime = 0;

void main()
{
    float roll = fract(uv.y + _PTime * 2.4), bar = smoothstep(0.0, 0.04, roll) * smoothstep(0.16, 0.05, roll);
    float line = floor(uv.y * 240.0), jitter = (random(vec2(line, floor(_PTime * 300.0))) - 0.5) * (0.0015 + bar * 0.02);
    vec2 at = uv + vec2(jitter * _Amp, 0);
    vec3 color = sampleScreen(at), bled = sampleScreen(at - vec2(0.006 * _Amp, 0));
    color = vec3(bled.r, color.g, mix(color.b, bled.b, 0.4));

    float light = luminance(color);
    vec3 tape = mix(vec3(light), color, 0.45) * vec3(0.86, 1.05, 0.92) * (_Luminance * 1.45);
    tape *= 1.0 - _Darkness * 0.55 * step(0.5, fract(gl_FragCoord.y / 4.0));
    tape += (random(floor(gl_FragCoord.xy / 2.0) + fract(_PTime) * 77.0) - 0.5) * 0.09 + bar * 0.1;
    result = graded(mix(sampleScreen(uv), tape, _Amp));
}
