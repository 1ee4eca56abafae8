// What moves is lit by the light of the place where it stands, given a direction again by the sky and the sun.
#include "shared/surface"

in vec3 surroundings;
flat in vec2 flashAndDissolve;

uniform sampler2D _SurfaceMap;   // green: roughness, blue: metal
uniform float _Roughness = 0.8;
uniform float _Metal = 0;

// A plain sky over plain ground and the sun, as bright as 1 on average.
vec3 mirrored(vec3 direction, float rough, vec3 sunlight)
{
    float horizon = 1.0 / (1.0 + abs(direction.y - 0.12) * (12.0 - 9.0 * rough));
    float sky = mix(0.45, 1.0 + 0.9 * horizon, smoothstep(-0.75, 0.55, direction.y));
    float sharpness = mix(90.0, 6.0, rough), toSun = max(dot(direction, sunDirection), 0.0);
    float glint = toSun / (sharpness - sharpness * toSun + toSun);
    return vec3(sky) + sunlight * 3.0 * glint * (1.0 - rough * 0.8);
}

// A flash must show in the dark too, so it adds light of its own.
vec3 flashed(vec3 lit, vec3 color)
{
    float flash = flashAndDissolve.x;
    return lit * flash * flash + color * max(flash - 1.0, 0.0);
}

// Rim is the light that catches the edges, so that a thing stands out from a dark street.
vec3 movingSurface(vec3 color, float rim)
{
    vec2 finish = vec2(_Roughness, _Metal);
#ifdef HAS_SurfaceMap
    finish *= texture(_SurfaceMap, uv).gb;
#endif
    float rough = clamp(finish.x, 0.05, 1.0), metal = finish.y;
    vec3 n = relief(normal), toEye = normalize(eye - place);
    float facing = clamp(dot(n, toEye), 0.0, 1.0), edge = 1.0 - facing;
    edge *= edge;

    vec3 average = (skyLight + groundLight) * 0.5 + sun / 3.0;
    vec3 level = vec3(1.0 / max(luminance(average), 1e-4));
    vec3 sunlight = sun * level * sunShare();
    vec3 shape = mix(groundLight, skyLight, n.y * 0.5 + 0.5) * level + sunlight * max(dot(n, sunDirection), 0.0);
    vec3 near = pointLights(n);
    vec3 light = surroundings * (shape + 0.2 * facing) + near;

    vec3 head = mix(vec3(0.04), color, metal);
    vec3 mirror = head + (max(vec3(1.0 - rough), head) - head) * edge * edge;
    float open = mix(min(luminance(color) * 12.0, 1.0) * (1.0 - 0.8 * rough), 1.0, metal);
    vec3 seen = surroundings * mirrored(reflect(-toEye, n), rough, sunlight) + near;

    vec3 lit = color * light * (1.0 - metal) + seen * mirror * open;
    lit += rim * edge * edge * (n.y * 0.4 + 0.6) * skyLight * sqrt(color);
    return flashed(lit, color) + emission();
}
