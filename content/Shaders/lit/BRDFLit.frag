// The first-person weapon and arms, which are too close for fog.
#include "shared/dynamic"
#include "shared/room"

// A key light from above and the left, for the weapon only, sets it off from the background.
// Metal takes mostly its specular highlight: dark sides and bright edges tell it from plastic.
float keyLight()
{
    vec3 n = normalize(normal), toCamera = normalize(cameraPosition - worldPosition), up = vec3(0, 1, 0);
    vec3 toLamp = normalize(up + 0.7 * cross(up, toCamera) + 0.3 * toCamera);
    float diffuse = max(dot(n, toLamp), 0.0), metal = _Metal;
#ifdef HAS_SurfaceMap
    metal *= texture(_SurfaceMap, uv).b;
#endif
    float nDotH = max(dot(n, normalize(toLamp + toCamera)), 0.0);
    float specular = nDotH / (70.0 - 69.0 * nDotH);
    float matte = 0.85 + 1.4 * diffuse * diffuse * diffuse;
    float metallic = 0.6 + 0.8 * diffuse * diffuse + specular * (1.2 + 6.0 * specular);
    return mix(matte, metallic, metal);
}

// Only the glass of a scope is smooth enough to mirror the level.
vec3 lens()
{
#ifdef HAS_SurfaceMap
    float smoothness = 1.0 - smoothstep(0.08, 0.16, texture(_SurfaceMap, uv).g);
    if (smoothness > 0.0)
    {
        vec3 n = normalize(normal), fromCamera = normalize(worldPosition - cameraPosition);
        float fresnel = 1.0 - abs(dot(fromCamera, n));
        // The material knows no room, and the far walls of the default one would be a thin line.
        vec3 reflected = reflect(fromCamera, n) * vec3(1, 0.35, 1);
        return reflectedRoom(reflected) * smoothness * (0.4 + 0.6 * fresnel * fresnel);
    }
#endif
    return vec3(0);
}

void main() { result = vec4(toneMap(shadeDynamic(baseColor().rgb, 0.4) * keyLight() + lens()), 1); }
