// The first-person weapon and arms, which are too close for fog.
#include "shared/dynamic"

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

void main() { result = vec4(toneMap(shadeDynamic(baseColor().rgb, 0.4) * keyLight()), 1); }
