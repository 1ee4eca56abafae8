uniform sampler2D _Mask;   // white where the body is gone

// A missing texture is a single white texel.
bool isGone() { return textureSize(_Mask, 0).x > 1 && textureLod(_Mask, uv, 0.0).r > 0.5; }
