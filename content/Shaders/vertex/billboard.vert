// Turns each quad to the camera. Of its object or bone only the position, the size and the roll count.
#include "vertex/transform"

uniform vec4 _TintColor = vec4(0.5);   // grey leaves the texture unchanged
uniform float _FadesWithin = 0.0;      // of the camera, for what would otherwise fill the screen
uniform vec4 _UvRect = vec4(0, 0, 1, 1);   // the part of the texture that is shown: its corner and size
uniform float _Lit = 0.0;              // how much the scene's light counts
uniform float _Along = 0.0;            // if it is set, the quad lies along its object's z axis, as streaks do

out vec2 uv;
out vec4 tint;
out float height;

void main()
{
    Vertex vertex = transformed();
    mat3x4 rows = modelRows();
    vec3 x = vec3(rows[0].x, rows[1].x, rows[2].x), y = vec3(rows[0].y, rows[1].y, rows[2].y);
    vec3 center = vec3(rows[0].w, rows[1].w, rows[2].w), toCamera = cameraPosition - center;
    float depth = length(toCamera);
    toCamera /= max(depth, 1e-3);
#ifdef HAS_Along
    vec3 along = vec3(rows[0].z, rows[1].z, rows[2].z);
    vec3 position = center + along * vertexPosition.y
        + normalize(cross(along, toCamera) + 1e-6) * length(x) * vertexPosition.x;
#else
    vec3 right = normalize(cross(toCamera, vec3(0, 1, 0)) + vec3(1e-5, 0, 0)), up = cross(right, toCamera);
    vec2 roll = normalize(vec2(dot(x, right), dot(x, up)) + vec2(1e-6, 0));
    vec2 at = vertexPosition.xy * vec2(length(x), length(y));
    vec3 position = center + right * (at.x * roll.x - at.y * roll.y) + up * (at.x * roll.y + at.y * roll.x);
#endif

    uv = _UvRect.xy + vertexUv * _UvRect.zw;
    height = position.y;
    tint = vertexColor * vertex.tint * _TintColor * 2.0;
    tint.rgb *= mix(vec3(1), min(sqrt(vertex.ambient * 1.4), 1.2), _Lit) * remainingLight(position);
    tint.a = min(tint.a, 1.0) * fogTransmittance(depth * 0.7);
    if (_FadesWithin > 0.0) tint.a *= smoothstep(0.5 * _FadesWithin, _FadesWithin, depth);
    gl_Position = worldToClip * vec4(position, 1);
}
