// Textures of smooth gradients. Compressed ones hold YCoCg, with the luma in alpha.
vec3 sampleGradient(sampler2D gradient, vec2 uv)
{
    vec4 texel = textureLod(gradient, uv, 0.0);
#ifdef SEPARATE_LUMA
    vec2 chroma = texel.rg - 128.0 / 255.0;
    return vec3(texel.a + chroma.x - chroma.y, texel.a + chroma.y, texel.a - chroma.x - chroma.y);
#else
    return texel.rgb;
#endif
}
