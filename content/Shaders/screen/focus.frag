// Depth of field: what is farther from the focus than its range blurs.
#include "shared/screen"

uniform sampler2D _DepthTex;
uniform vec4 _DepthPlanes = vec4(0.3, 1000, 0, 0);
uniform float _FocusDepth = 0;
uniform float _FocusRange = 0;   // 1 / range

const float Radius = 0.01;

float blur()
{
    float near = _DepthPlanes.x, far = _DepthPlanes.y;
    float depth = near * far / (far - textureLod(_DepthTex, uv, 0.0).r * (far - near));
    return smoothstep(0.5, 2.5, abs(min(depth, 150.0) - _FocusDepth) * _FocusRange);
}

void main()
{
    float radius = blur() * Radius, turn = noise(gl_FragCoord.xy) * 1.571;
    vec3 color = sampleScreen(uv);
    if (radius > 0.0)
    {
        vec2 square = vec2(1.0 / fromCenter(vec2(1)).x, 1) * radius, towards = vec2(cos(turn), sin(turn));
        for (int i = 1; i <= 4; i++)
        {
            color += sampleScreen(uv + towards * square * (0.4 + 0.15 * float(i)));
            towards = vec2(-towards.y, towards.x);
        }
        color /= 5.0;
    }
    result = graded(color);
}
