// A weapon on its stage in the menu. A cold light from behind draws its outline, and the air before it is clear.
#include "shared/dynamic"

uniform vec3 _OutlineColor = vec3(0.3, 0.5, 0.95);
uniform vec3 _OutlineFrom = vec3(0.55, 0.45, 0.7);   // the direction of that light

// Each part has a colour of its own in the mask; the part that is named here glows.
uniform sampler2D _PartMask;
uniform vec3 _PatternColor = vec3(0);
uniform vec3 _GlowColor = vec3(1, 0.36, 0.03);
uniform float _Glow = 0;

// A new skin burns across the old one.
uniform sampler2D _CombTex;
uniform sampler2D _DissTex;
uniform float _CombValue = 0;
uniform vec4 _CombPath = vec4(0, 0, 0, 0.25);         // the middle of the weapon, and 1 / its length

const float EdgeWidth = 0.05, Raggedness = 0.3;

vec3 skin(out vec3 fire)
{
    vec3 color = baseColor().rgb;
    fire = vec3(0);
#ifdef HAS_CombTex
    vec3 fromMiddle = worldPosition - _CombPath.xyz;
    float along = fromMiddle.x * _CombPath.w + 0.5;
    float ragged = texture(_DissTex, fromMiddle.xy * 0.7 + fromMiddle.z * 0.3).r;
    float ahead = mix(along, ragged, Raggedness) - (_CombValue * (1.0 + 4.0 * EdgeWidth) - 2.0 * EdgeWidth);
    vec3 next = toLinear(texture(_CombTex, uv).rgb);
    float heat = max(1.0 - abs(ahead) / EdgeWidth, 0.0);
    color = mix(color * (1.0 - 0.8 * smoothstep(3.0 * EdgeWidth, 0.0, ahead)), next, step(ahead, 0.0));
    fire = heat * heat * (vec3(4.5, 1.1, 0.1) + heat * heat * vec3(2.5, 1.8, 0.6));
#endif
    return color;
}

void main()
{
    vec3 fire, color = skin(fire);
    float exposure = 1.15 - 0.75 * luminance(color);   // blued steel and bare steel both show their shape
    vec3 light = shadeDynamic(color, 0.0) * exposure + fire;
    vec3 n = normalize(normal), toCamera = normalize(cameraPosition - worldPosition);
    float facing = clamp(dot(n, toCamera), 0.0, 1.0), rim = 1.0 - facing;
    float lit = max(dot(n, normalize(_OutlineFrom)) + 0.3, 0.0);
    light = light * smoothstep(-0.1, 0.15, facing) + _OutlineColor * lit * (rim * rim * 0.9 + 0.05);
#ifdef HAS_PartMask
    float chosen = smoothstep(0.6, 0.3, distance(texture(_PartMask, uv).rgb, _PatternColor)) * _Glow;
    light = mix(light, light * 0.55 + _GlowColor * (0.22 + luminance(light) * 1.3 + rim * rim * 1.8), chosen);
#endif
    result = vec4(toneMap(light), 1);
}
