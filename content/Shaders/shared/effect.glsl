// The texture times the vertex colour. Large sprites can fade near the ground, which would clip them along a hard edge.
#pragma vertex effect
#pragma cull off

in vec2 uv;
in vec4 tint;
in float height;
out vec4 result;

uniform sampler2D _MainTex;
uniform float _FadesBelow = 0.0;

void main()
{
    result = texture(_MainTex, uv) * tint;
#ifdef HAS_FadesBelow
    result.a *= smoothstep(0.0, _FadesBelow, height);
#endif
}
