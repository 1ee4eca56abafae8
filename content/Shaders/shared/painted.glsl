// A picture times the colour of its corners, without light.
#pragma cull off

in vec2 uv;
in vec4 paint;
out vec4 result;
uniform sampler2D _MainTex;

// Of two mipmaps the finer one, or icons would turn soft as soon as they shrink a little.
const float Sharper = -0.4;

void main() { result = texture(_MainTex, uv, Sharper) * paint; }
