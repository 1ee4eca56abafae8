// Wet asphalt and car paint. They mirror the street as two flat rows of houses under the sky.
// The corners' alpha says how glossy; above one half there is a puddle.
#include "shared/baked"

uniform sampler2D fronts;
uniform vec4 _Street = vec4(-40, 160, 11, 26);   // x at both ends of the fronts' picture, their distance from z = 0, its height

vec3 mirrored(vec3 way)
{
    float far = abs(_Street.z * sign(way.z) - place.z) / max(abs(way.z), 1e-3);
    vec2 met = (place.xy + way.xy * far - vec2(_Street.x, 0)) / vec2(_Street.y - _Street.x, _Street.w);
    met = clamp(met, 0.01, 0.99);
    vec4 front = textureLod(fronts, vec2(met.x, (way.z > 0.0 ? 0.5 : 1.0) - met.y * 0.5), 0.0);

    float glow = max(dot(way, sunDirection), 0.0);
    glow *= glow;
    vec3 sky = fog * 1.3 + sun * (glow * glow * smoothstep(0.02, 0.2, way.y));
    return sky * (1.0 - front.a) + toLinear(front.rgb) * bakedRange;
}

void main()
{
    vec3 color = baseColor().rgb, n = normalize(normal), away = normalize(place - eye);
    vec3 light = bakedLight(n);

    // Water fills the dark hollows first, and the bright grains that stand out of it break the picture up.
    float grain = min(color.g, 0.2) - 0.11;
    float water = smoothstep(0.47, 0.6, paint.a - grain * 1.1);
    vec3 way = reflect(away, n);
    way.y = abs(way.y + grain * (3.0 - 2.2 * water));

    float glancing = 1.0 - abs(dot(away, n));
    glancing *= glancing;
    float open = min(light.b / skyLight.b * 2.0, 1.0);
    float mirror = (0.05 + 0.95 * glancing * glancing) * mix(0.12, 0.9, water) * open;
    result = vec4(seenThroughFog(mix(color * light * (1.0 - 0.5 * water), mirrored(way), mirror)), 1);
}
