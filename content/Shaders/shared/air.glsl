// What bends the air. Only the camera of the air sees it, whose texture all screen effects read.
#pragma vertex billboard
#pragma blend add
#pragma cull off
#pragma depth off
#include "shared/bend"
#include "shared/clouds"

in vec2 uv;
in vec4 tint;
out vec4 result;

uniform vec4 _Control = vec4(0);
uniform float _OUT_TIME = 0;

// From the middle of the quad to its edges at 1.
vec2 place() { return uv * 2.0 - 1.0; }

// The same direction as it lies on the screen, however the quad is turned.
vec2 onScreen(vec2 towards, vec2 at)
{
    vec2 direction = vec2(dot(dFdx(at), towards), dot(dFdy(at), towards));
    return direction * inversesqrt(max(dot(direction, direction), 1e-20)) * length(towards);
}

void bend(vec2 by) { result = vec4(encodeBend(by), 1); }
