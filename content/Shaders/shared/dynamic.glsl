// Dynamic objects: ambient light from the probes, shaped by sky, ground and sun, with specular reflections.
#include "shared/instance"
#include "shared/emission"

uniform sampler2D _SurfaceMap;   // green: roughness, blue: metal
uniform float _Roughness = 0.8;
uniform float _Metal = 0;

// A procedural environment of sky, ground and sun, with an average brightness of 1.
vec3 environment(vec3 direction, float rough, vec3 sunlight)
{
    float horizon = 1.0 / (1.0 + abs(direction.y - 0.12) * (12.0 - 9.0 * rough));
    float sky = mix(0.45, 1.0 + 0.9 * horizon, smoothstep(-0.75, 0.55, direction.y));
    float sharpness = mix(90.0, 6.0, rough), toSun = max(dot(direction, sunDirection), 0.0);
    float glint = toSun / (sharpness - sharpness * toSun + toSun);
    return vec3(sky) + sunlight * 3.0 * glint * (1.0 - rough * 0.8);
}

// Rim light sets an object off from a dark background.
vec3 shadeDynamic(vec3 color, float rim)
{
    vec2 surface = vec2(_Roughness, _Metal);
#ifdef HAS_SurfaceMap
    surface *= texture(_SurfaceMap, uv).gb;
#endif
    float rough = clamp(surface.x, 0.05, 1.0), metal = surface.y;
    vec3 n = applyNormalMap(normal), toCamera = normalize(cameraPosition - worldPosition);
    float nDotV = clamp(dot(n, toCamera), 0.0, 1.0), fresnel = 1.0 - nDotV;
    fresnel *= fresnel;

    vec3 average = (skyLight + groundLight) * 0.5 + sun / 3.0;
    vec3 exposure = vec3(1.0 / max(luminance(average), 1e-4));
    vec3 sunlight = sun * exposure * sunVisibility();
    vec3 diffuse = mix(groundLight, skyLight, n.y * 0.5 + 0.5) * exposure + sunlight * max(dot(n, sunDirection), 0.0);
    vec3 points = pointLights(n);
    vec3 light = ambient * (diffuse + 0.2 * nDotV) + points;

    vec3 f0 = mix(vec3(0.04), color, metal);
    vec3 reflectance = f0 + (max(vec3(1.0 - rough), f0) - f0) * fresnel * fresnel;
    float occlusion = mix(min(luminance(color) * 12.0, 1.0) * (1.0 - 0.8 * rough), 1.0, metal);
    vec3 specular = ambient * environment(reflect(-toCamera, n), rough, sunlight) + points;

    vec3 lit = color * light * (1.0 - metal) + specular * reflectance * occlusion;
    lit += rim * fresnel * fresnel * (n.y * 0.4 + 0.6) * skyLight * sqrt(color);
    return applyFlash(lit, color) + emission();
}
