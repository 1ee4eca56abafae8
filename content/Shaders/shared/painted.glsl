// A picture times the colour of its corners, without light.
#pragma cull off

in vec2 uv;
in vec4 paint;
out vec4 result;
uniform sampler2D _MainTex;

void main() { result = texture(_MainTex, uv) * paint; }
