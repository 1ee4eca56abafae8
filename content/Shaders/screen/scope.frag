// The disc of a scope. Near its edge the glass bends the image.
#include "shared/screen"

uniform vec4 _Amp = vec4(0);
uniform vec4 _Radius = vec4(6, 7, 0.05, 1);        // from the sharp disc to its rim, in cells
uniform vec4 _Control = vec4(1, 0.6, 0.8, 0.95);   // aspect, and the radii where the glass begins, bends most, and ends
uniform vec4 _CaluculateValues = vec4(0);          // what the last two radii show

void main()
{
    vec2 at = vec2((uv.x - 0.5) * 2.0 * _Control.x, (uv.y - 0.5) * 2.0);
    float distance = max(length(at), 1e-3);
    float inner = mix(_Control.y, _CaluculateValues.x, clamp((distance - _Control.y) / (_Control.z - _Control.y), 0.0, 1.0));
    float outer = mix(_CaluculateValues.x, _CaluculateValues.y, (distance - _Control.z) / (_Control.w - _Control.z));
    float shown = distance < _Control.y ? distance : distance < _Control.z ? inner : outer;
    vec2 bent = mix(at, at * shown / distance, _Amp.x) / vec2(2.0 * _Control.x, 2.0) + 0.5;

    float cells = distance * 7.5, glass = smoothstep(_Radius.x, _Radius.y, cells);
    float disc = smoothstep(_Control.w, _Control.w - _Radius.z, distance);
    vec3 color = sampleScreen(bent) * (1.0 - 0.35 * glass) + glass * disc * vec3(0.02, 0.035, 0.05);
    result = graded(mix(sampleScreen(uv), color * disc, _Amp.x));
}
