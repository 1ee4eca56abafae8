// A soft disc without a texture.
#pragma vertex effect
#pragma blend alpha
#pragma cull off

in vec2 uv;
in vec4 tint;
out vec4 result;

void main()
{
    vec2 offset = uv * 2.0 - 1.0;
    float inside = max(1.0 - dot(offset, offset), 0.0);
    result = vec4(tint.rgb, tint.a * inside * inside);
}
