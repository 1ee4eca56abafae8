// A soft disc that needs no picture.
#pragma vertex effect
#pragma blend alpha
#pragma cull off

in vec2 uv;
in vec4 paint;
out vec4 result;

void main()
{
    vec2 off = uv * 2.0 - 1.0;
    float inside = max(1.0 - dot(off, off), 0.0);
    result = vec4(paint.rgb, paint.a * inside * inside);
}
