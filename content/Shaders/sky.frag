#pragma vertex sky
#pragma cull off

in vec2 uv;
in vec4 fogColor;
in float light;
out vec4 result;
uniform sampler2D _MainTex;

void main()
{
    vec3 color = textureLod(_MainTex, vec2(uv.x, clamp(uv.y, 0.002, 0.998)), 0.0).rgb;
    result = vec4(mix(color, fogColor.rgb, fogColor.a) * light, 1);
}
