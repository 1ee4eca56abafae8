// Cuts out the part of a body that is white in the mask.
uniform sampler2D _Mask;

void applyMask()
{
#ifdef HAS_Mask
    if (textureLod(_Mask, uv, 0.0).r > 0.5) discard;
#endif
}

// Back faces seen through the hole are the inside of the body.
vec3 shadeInside(vec3 light) { return gl_FrontFacing ? light : ambient * vec3(0.09, 0.006, 0.004); }
