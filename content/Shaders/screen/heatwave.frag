#include "shared/rings"

uniform vec4 _Offsets = vec4(0);   // how far the two layers of waves have drifted
uniform vec4 _Amp = vec4(0);       // x: waves, full at 0.03; y: dust, full at 0.4
uniform vec3 _BaseColor = vec3(0.36, 0.29, 0.22);

void main()
{
    vec2 at = fromCenter(uv);
    float first = sin(at.y * 9.0 + _Offsets.y * 6.0 + sin(at.x * 5.0 + _Offsets.x * 4.0) * 1.4);
    float second = sin((at.x * 0.6 + at.y) * 14.0 - _Offsets.w * 5.0 + sin(at.x * 8.0 - _Offsets.z * 5.0));
    float aside = smoothstep(0.05, 0.6, length(at));   // where the player aims, the image stays true
    vec3 color = sampleScreen(uv + vec2(first + second * 0.6, (second - first) * 0.4) * _Amp.x * 0.35 * aside);

    float rim = smoothstep(0.5, 1.9, length((uv - 0.5) * vec2(2.67, 2.2)));
    float dust = clouds(towardsCenter(at * 2.6, -_Offsets.x * 0.12) + vec2(_Offsets.x * 0.7, 0)) * 0.65
        + clouds(at * 6.0 + _Offsets.zw) * 0.35;
    result = graded(mix(color, _BaseColor * (0.5 + dust), clamp(rim * (0.35 + dust) * _Amp.y * 2.9, 0.0, 0.96)));
}
