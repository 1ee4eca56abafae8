#include "shared/screen"

uniform float _Amp = 0;                        // 2.63 when it is full
uniform vec4 _Control = vec4(0, 0, 0.03, 1);   // x: swells and ebbs; z: how far a band shifts the image

void main()
{
    float strength = _Amp / 2.63, swell = 0.25 + 0.75 * _Control.x;
    float band = sin(uv.y * 24.0 + time * 2.2) + sin(uv.y * 9.0 - time * 1.3) * 0.7;
    band = smoothstep(0.5, 1.6, band) * swell * strength;
    if (band <= 0.0)
    {
        result = graded(sampleScreen(uv));
        return;
    }
    float tear = random(vec2(floor(uv.y * 120.0), floor(time * 20.0))) - 0.5;
    vec2 at = uv + vec2(band * _Control.z * (1.0 + tear), 0);
    vec3 color = sampleScreen(at);
    float lines = 1.0 - 0.25 * band * step(0.5, fract(gl_FragCoord.y / 4.0));
    color = mix(color, vec3(luminance(color)) * vec3(0.8, 1.05, 1.2), band * 0.85) * lines;
    result = graded(color + band * (0.1 + 0.24 * tear));
}
