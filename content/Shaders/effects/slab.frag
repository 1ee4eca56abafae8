// A soft-edged rectangle without a texture.
#pragma vertex effect
#pragma blend alpha
#pragma cull off

in vec2 uv;
in vec4 tint;
out vec4 result;

void main()
{
    vec2 inside = smoothstep(0.0, 0.24, min(uv, 1.0 - uv));
    result = vec4(tint.rgb, tint.a * inside.x * inside.y);
}
