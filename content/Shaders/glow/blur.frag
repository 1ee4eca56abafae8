#include "shared/screen"

uniform vec4 _Direction = vec4(1, 0, 0, 0);
uniform float _BlurSpread = 1;

void main()
{
    vec2 step = _Direction.xy * _BlurSpread * 3.0 / vec2(textureSize(_MainTex, 0));
    vec3 sum = sampleScreen(uv) * 0.2;
    for (int i = 1; i <= 4; i++)
        sum += (sampleScreen(uv + step * float(i)) + sampleScreen(uv - step * float(i))) * (0.18 - 0.032 * float(i));
    result = vec4(sum, 1);
}
