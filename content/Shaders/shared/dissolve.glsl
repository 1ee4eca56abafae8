// Eats a surface away along a noise, behind a glowing seam.
uniform sampler2D _DissolveSrc;
uniform float _StartAmount = 0.1;   // the width of the seam
uniform float _Tile = 0.3;          // how fine the noise is
uniform vec4 _DissColor = vec4(1, 0.3, 0.05, 1);

vec3 dissolved(vec3 light)
{
    float amount = flashAndDissolve.y;
    float left = texture(_DissolveSrc, uv * _Tile * 4.0).r * 0.999 - amount;
    if (left < 0.0) discard;
    float seam = max(1.0 - left / max(_StartAmount, 1e-3), 0.0) * min(amount * 10.0, 1.0);
    vec3 ember = toLinear(_DissColor.rgb) * 1.6 + vec3(0.6, 0.45, 0.1) * seam * seam * seam;
    return mix(light * (1.0 - min(seam * 2.0, 1.0)), ember, seam * seam);
}
