#pragma vertex dome
#pragma cull off

in vec2 uv;
in vec4 haze;
out vec4 result;
uniform sampler2D _MainTex;

void main() { result = vec4(mix(textureLod(_MainTex, vec2(uv.x, clamp(uv.y, 0.002, 0.998)), 0.0).rgb, haze.rgb, haze.a), 1); }
