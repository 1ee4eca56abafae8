#include "shared/screen"

uniform float _Amp = 0;
uniform float _Ran = 0.005;   // trembles from 0.001 to 0.01

void main()
{
    // Where the player aims, the image stays true.
    vec2 apart = vec2(0.012 + _Ran, _Ran * 0.6) * _Amp * smoothstep(0.03, 0.45, length(fromCenter(uv)));
    result = graded(mix(sampleScreen(uv - apart), sampleScreen(uv + apart), 0.45));
}
