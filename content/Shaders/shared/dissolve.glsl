// Dissolves a surface along a noise texture, with a glowing edge.
uniform sampler2D _DissolveSrc;
uniform float _StartAmount = 0.1;   // the width of the glowing edge
uniform float _Tile = 0.3;          // the tiling of the noise
uniform vec4 _DissColor = vec4(1, 0.3, 0.05, 1);

vec3 applyDissolve(vec3 light)
{
    float amount = flashAndDissolve.y;
    float remaining = texture(_DissolveSrc, uv * _Tile * 4.0).r * 0.999 - amount;
    if (remaining < 0.0) discard;
    float edge = max(1.0 - remaining / max(_StartAmount, 1e-3), 0.0) * min(amount * 10.0, 1.0);
    vec3 glow = toLinear(_DissColor.rgb) * 1.6 + vec3(0.6, 0.45, 0.1) * edge * edge * edge;
    return mix(light * (1.0 - min(edge * 2.0, 1.0)), glow, edge * edge);
}
