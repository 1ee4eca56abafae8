#include "shared/screen"

uniform vec4 _Area = vec4(1);   // two bands across the image, each from where it begins to where it ends

float tornBands() { return step(_Area.x, uv.y) * step(uv.y, _Area.y) + step(_Area.z, uv.y) * step(uv.y, _Area.w); }
