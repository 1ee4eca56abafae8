// Unlit: the texture times the vertex colour.
#pragma cull off

in vec2 uv;
in vec4 tint;
out vec4 result;
uniform sampler2D _MainTex;

// Favours the finer mipmap, or icons would blur as soon as they shrink a little.
const float MipBias = -0.4;

void main() { result = texture(_MainTex, uv, MipBias) * tint; }
