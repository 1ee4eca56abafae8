// Particles, trails and flashes get per-vertex fog, which fades them out rather than tinting them.
#include "vertex/transform"

uniform vec4 _TintColor = vec4(0.5);   // grey leaves the texture unchanged
uniform float _FadesWithin = 0.0;      // of the camera, for particles that would otherwise fill the screen
uniform vec4 _UvRect = vec4(0, 0, 1, 1);   // the part of the texture that is shown: its corner and size

out vec2 uv;
out vec4 tint;
out float height;

void main()
{
    Vertex vertex = transformed();
    uv = _UvRect.xy + vertexUv * _UvRect.zw;
    height = vertex.position.y;
    tint = vertexColor * vertex.tint * _TintColor * 2.0;
    float depth = distance(vertex.position, cameraPosition);
    tint.a = min(tint.a, 1.0) * fogTransmittance(depth * 0.7);

    // A darkened scene takes its fires and lamps along, but not the flash of what the player holds.
    tint.rgb *= mix(1.0, remainingLight(vertex.position), smoothstep(4.0, 10.0, depth));
    if (_FadesWithin > 0.0) tint.a *= smoothstep(0.5 * _FadesWithin, _FadesWithin, depth);
    gl_Position = worldToClip * vec4(vertex.position, 1);
}
