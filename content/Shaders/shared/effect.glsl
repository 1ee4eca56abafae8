// A picture times the colour of its corners. Large ones may fade towards the ground, which would cut them off in a straight line.
#pragma vertex effect
#pragma cull off

in vec2 uv;
in vec4 paint;
in float height;
out vec4 result;

uniform sampler2D _MainTex;
uniform float _FadesBelow = 0.0;

void main()
{
    result = texture(_MainTex, uv) * paint;
    if (_FadesBelow > 0.0) result.a *= smoothstep(0.0, _FadesBelow, height);
}
